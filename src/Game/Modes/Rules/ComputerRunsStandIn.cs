using Game.Engine;

namespace Game.Modes;

/// <summary>Answers for the computer's batting until the engine does.</summary>
internal static class ComputerRunsStandIn
{
    public static float GetRequireRunRateForAI(this BallPathController path) => 0;

    public static int GetFinalRun(this BallPathController path, float rate, bool isSimulating)
    {
        Unbuilt.Here();
        return 1;
    }
}
