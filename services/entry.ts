// The app begins here.
import "expo-router/entry";
