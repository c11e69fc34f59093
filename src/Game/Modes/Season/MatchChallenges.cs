using Game.Match;

namespace Game.Modes;

/// <summary>
/// The challenges of a fixture while its match is played. What is complete stays so; all else is worked out from the
/// card again after every ball. The season hears of them only when the match is booked.
/// </summary>
internal sealed class MatchChallenges
{
    private readonly SeasonModeData season;
    private readonly PlayoffChallenges judge;
    private readonly string file;
    private int completeInFile;

    public MatchChallenges(SeasonModeData season, int fixture)
    {
        (this.season, judge, file) = (season, PlayoffChallenges.For(season, fixture), FileOf(season, fixture));
        All = Of(season, fixture);
        completeInFile = Complete;
    }

    public List<SocialChallange_ChallangesFetch> All { get; }

    private int Complete => All.Count(static challenge => challenge.isChallangeComplete);

    /// <summary>With what its interrupted match has reached, where there is one.</summary>
    public static List<SocialChallange_ChallangesFetch> Of(SeasonModeData season, int fixture) =>
        ObjectPrefsManager.Instance.Load<List<SocialChallange_ChallangesFetch>>(FileOf(season, fixture)) is { Count: > 0 } saved ? saved : PlayoffChallenges.OfFixture(season, fixture);

    public static void DeleteChallengeProgressionData(SeasonModeData season, int fixture) => ObjectPrefsManager.Instance.Delete<MatchChallenges>(FileOf(season, fixture));

    /// <summary>Those of the other side stay: what the first innings has reached may be waiting for the win.</summary>
    public static void ClearIncomplete(List<SocialChallange_ChallangesFetch> challenges, GamePlayMode side)
    {
        var otherSide = side == GamePlayMode.BOWLING ? ChallengeJudge.Batting : ChallengeJudge.Bowling;
        foreach (var challenge in challenges)
            if (challenge.conditions.ValueOf(ConditionsEnum.CHALLENGE_TYPE) != otherSide)
                challenge.ClearUnlessComplete();
    }

    /// <summary>Nothing counts in an innings that has played itself, even in part.</summary>
    public void Follow(ScoreCard card, GamePlayMode side, bool isInningsOver = false)
    {
        ClearIncomplete(All, side);
        if (card.mSavedBallList.Count > 0 && !season.GetMatchAutoPlayedStatus())
            judge.Follow(All, card, side, isInningsOver);
    }

    public void SaveIfFurther()
    {
        if (Complete != completeInFile)
            SaveChallengeProgressionOffline();
    }

    public void EndFirstInnings(ScoreCard card, GamePlayMode side)
    {
        Follow(card, side, isInningsOver: true);
        SaveChallengeProgressionOffline();
        season.SaveMatchAutoPlayStatus(false);
    }

    private static string FileOf(SeasonModeData season, int fixture) => $"KEY_SEASON_MODE_CHALLENGES_LOCAL_DATA_{season.ChallengeRecordId(fixture)}";

    private void SaveChallengeProgressionOffline()
    {
        ObjectPrefsManager.Instance.Save(All, file);
        completeInFile = Complete;
    }
}
