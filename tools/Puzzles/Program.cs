// Hands the command line to Puzzles.Commands and returns its result.
return Puzzles.Commands.Run(args);
