using Game.Engine;
using Game.Match;

namespace Game.Data;

public sealed partial class StaticGameData
{
    public List<BattingAIScaleData> mList_BattingAIScaleData_Easy = [];
    public List<BattingAIScaleData> mList_BattingAIScaleData_Medium = [];
    public List<BattingAIScaleData> mList_BattingAIScaleData_Hard = [];
    public List<AIScoreCalculationData> mList_AIScoreCalculationData = [];

    /// <summary>The run rates of the computer's score after so many wins in a row.</summary>
    public AIScoreCalculationData GetAIScoreCalData(int winStreak) =>
        mList_AIScoreCalculationData.Take(Math.Max(winStreak, 0) + 1).LastOrDefault() ?? new();

    public int GetMaxWinstreak() => mList_AIScoreCalculationData.LastOrDefault()?._WinStreakCnt ?? 0;

    /// <summary>A simulated match is always played at the hardest level.</summary>
    public List<BattingAIScaleData> GetBattingAIScaleListWIthDifficulty()
    {
        var difficulty = bSimulationState ? GameDifficulty.HARD : ProfileManager.Instance.GetGameDifficulty(ProfileManager.Instance.mCurrGameMode);
        return difficulty switch
        {
            GameDifficulty.HARD => mList_BattingAIScaleData_Hard,
            GameDifficulty.MEDIUM => mList_BattingAIScaleData_Medium,
            _ => mList_BattingAIScaleData_Easy,
        };
    }

    /// <summary>How likely a batsman makes which runs, given the rate he needs and the bowler's score.</summary>
    public FinalRunProbability? GetFinalRunProbabilityForAIBatsman(string zonePower, float requiredRunRate, int bowlerScore)
    {
        foreach (var row in GetBattingAIScaleListWIthDifficulty())
        {
            if (row._ZonePowerForBatsman != zonePower || requiredRunRate < row._MinRequireRRRange || requiredRunRate >= row._MaxRequireRRRange)
                continue;
            var scale = row._BowlerScoreScaleData.Find(band => bowlerScore >= band._MinScoreRange && bowlerScore < band._MaxScoreRange);
            if (scale != null)
                return scale._FinalRunProbability;
        }
        Log.Error($"No row of the batting scale holds {zonePower} at a required rate of {requiredRunRate} against a score of {bowlerScore}.");
        return null;
    }
}
