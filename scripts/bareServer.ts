import fastify from "fastify";

/** What the framework itself can do: the same answer as the backend gives, ready at hand. */
const answer = JSON.parse(process.argv[2]!);
const app = fastify();
app.get("/", async () => answer);
app.listen({ port: 0 }).then((address) => console.log(address));
