using Xunit.Sdk;
using Xunit.v3;

// There is one running game, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
