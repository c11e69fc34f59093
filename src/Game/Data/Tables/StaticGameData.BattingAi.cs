using Game.Engine;

namespace Game.Data;

public sealed partial class StaticGameData
{
    public List<BattingAIScaleData> mList_BattingAIScaleData_Easy = [];
    public List<BattingAIScaleData> mList_BattingAIScaleData_Medium = [];
    public List<BattingAIScaleData> mList_BattingAIScaleData_Hard = [];
    public List<AIScoreCalculationData> mList_AIScoreCalculationData = [];

    /// <summary>The run rates of the computer's score after so many wins in a row.</summary>
    public AIScoreCalculationData GetAIScoreCalData(int winStreak) =>
        mList_AIScoreCalculationData[Math.Clamp(winStreak, 0, mList_AIScoreCalculationData.Count - 1)];

    public int GetMaxWinstreak() => mList_AIScoreCalculationData[^1]._WinStreakCnt;
}
