import type { ReactNode } from "react";
import { Grid } from "@/widgets/kit/Grid";

/** Cards below each other; from a window of 768 on, two side by side. */
export const CardGrid = ({ children }: { children: ReactNode }) => (
  <Grid columns={2} least={768 / 2}>
    {children}
  </Grid>
);
