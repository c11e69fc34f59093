using System.Reflection;
using Framework;
using Xunit.Sdk;
using Xunit.v3;

// There is one running game, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: Tests.FaultsFail]

namespace Tests;

/// <summary>The game survives a fault; a test doesn't. One that expects a fault takes it through <see cref="World.Report"/>.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class FaultsFailAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (Faults.Take() is [_, ..] faults)
            Assert.Fail($"The game caught faults that nobody expected:\n{string.Join('\n', faults)}");
    }
}
