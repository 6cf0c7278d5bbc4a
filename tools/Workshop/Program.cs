// Hands the arguments to Commands.Run, whose result becomes the exit code.
return Workshop.Commands.Run(args);
