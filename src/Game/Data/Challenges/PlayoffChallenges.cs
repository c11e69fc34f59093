using Game.Match;
using static Game.Data.ConditionsEnum;
using static Game.Match.MatchStats;

namespace Game.Data;

/// <summary>The challenges of one fixture of a season: made from its file, stored, and held against its matches.</summary>
public sealed class PlayoffChallenges : UserSocialChallenge
{
    /// <summary>More runs than any challenge wants.</summary>
    private const int AsManyAsAsked = 10_000;

    public int earnedChallengePts;

    public override string pChallengeSetIndex => "PLAYOFF_SET_INDEX";

    public override string pChallengeSetInfoList => "PLAYOFF_SET_INFO_LIST";

    private SeasonModeChallengesGWData? Stored => SeasonModeData.GetSeasonModeChallengeGwData(pSeasonId);

    public static PlayoffChallenges For(SeasonModeData season, int fixture) => new() { pSeasonId = season.ChallengeRecordId(fixture) };

    /// <summary>A fixture's challenges as far as the player has come. The first to ask has them made and stored.</summary>
    public static List<SocialChallange_ChallangesFetch> OfFixture(SeasonModeData season, int fixture)
    {
        var store = For(season, fixture);
        if (store.GetChallengesFromServer() is { Count: > 0 } stored)
            return stored;
        var made = StaticGameData.Instance.ParsePlayOffChallengesData(season.FixtureDetails[fixture].ChallengeDetails);
        store.InitializeNewChallengeData(made);
        return made;
    }

    public override List<SocialChallange_ChallangesFetch> GetChallengesFromServer() => Stored?.mPlayOffChallanges ?? [];

    public override void InitializeNewChallengeData(List<SocialChallange_ChallangesFetch>? challenges)
    {
        if (challenges is not { Count: > 0 })
            return;
        foreach (var challenge in challenges)
        {
            var metric = challenge.conditions.Entry((ConditionsEnum)challenge.progressionMatrixId);
            if (metric == null)
                Log.Warning($"The challenge {challenge.TextID} counts {challenge.progressionMatrixId}, which is none of its conditions.");
            challenge.hasConditionComplete = metric == null ? [] : [new HasConditionComplete { name = metric.condition }];
            (challenge.isInOneMatch, challenge.isProgressive, challenge.isClaimed) = (true, false, false);
            challenge.targetProgress = metric?.Value ?? 0;
            challenge.Show(0, 0);
        }
        UpdateChallengesToServer(challenges, updateOnServer: false);
    }

    public void UpdateChallengesToServer(List<SocialChallange_ChallangesFetch> challenges, bool updateOnServer) =>
        Store(new SeasonModeChallengesGWData { mPlayOffChallanges = challenges, mTotalChallengePts = earnedChallengePts }, updateOnServer);

    /// <summary>Stores them with those that are furthest first.</summary>
    public override void UpdateChallengesData(List<SocialChallange_ChallangesFetch> challenges, int points, bool updateOnServer)
    {
        earnedChallengePts = points;
        UpdateChallengesToServer([.. challenges.OrderByDescending(static challenge => challenge.progression)], updateOnServer);
    }

    /// <summary>What is stored and not complete goes back to nothing.</summary>
    public void ResetChallenges(bool updateOnServer)
    {
        if (Stored is not { } record)
        {
            Log.Warning($"No challenges are stored for {pSeasonId}.");
            return;
        }
        foreach (var challenge in record.mPlayOffChallanges)
            challenge.ClearUnlessComplete();
        Store(record, updateOnServer);
    }

    public override void EvaluateChallengeConditions(ref List<SocialChallange_ChallangesFetch> challenges)
    {
        challenges = ObjectCopier.Clone(challenges) ?? [];
        Judge(challenges);
    }

    /// <summary>Holds the challenges against each player of the side that the player has in this innings.</summary>
    public void EvaluateInnings(ref List<SocialChallange_ChallangesFetch> challenges, ScoreCard card, GamePlayMode side)
    {
        challenges = ObjectCopier.Clone(challenges) ?? [];
        Follow(challenges, card, side, isInningsOver: true);
    }

    /// <summary>The last word on a match: what waited for a win is complete, and all else that is unfinished goes back to nothing.</summary>
    public void EvaluateResult(ref List<SocialChallange_ChallangesFetch> challenges, bool hasWon)
    {
        ResetStats();
        SetStatsData(WIN, hasWon ? 1 : 0);
        EvaluateChallengeConditions(ref challenges);
    }

    /// <summary>As <see cref="EvaluateInnings"/>, but on the list itself, and also for an innings that goes on.</summary>
    public void Follow(List<SocialChallange_ChallangesFetch> challenges, ScoreCard card, GamePlayMode side, bool isInningsOver)
    {
        // As on the score board: a wide of the other side uses up none of the balls that a challenge allows.
        var score = card.mScore;
        ResetStats();
        SetStatsData(RUNS_SCORED, side == GamePlayMode.BATTING && IsChaseWon(score) ? AsManyAsAsked : score.mRun);
        SetStatsData(BALLS_PLAYED, score.mBall);
        SetStatsData(OVERS_PLAYED, score.GetCurrentOverNo());
        if (side == GamePlayMode.BATTING && isInningsOver)
            SetStatsData(WICKETS_SAVED, Matchscore.WicketsOfAnInnings - score.mWicket);
        if (side == GamePlayMode.BATTING)
            JudgeBatsmen(challenges, card.mBattingLineup._ListBatsMan);
        else if (side == GamePlayMode.BOWLING)
            JudgeBowlers(challenges, card.mBowlingLineup._ListBowler);
    }

    /// <summary>Who has won a chase could make no more.</summary>
    private static bool IsChaseWon(Matchscore score) =>
        ProfileManager.Instance.mCurrPlayingMatchData is { HasTarget: true, WinningTotal: > 0 and var target } && score.mRun >= target;

    private void JudgeBatsmen(List<SocialChallange_ChallangesFetch> challenges, BatsMan[] batsmen)
    {
        SetStatsData(CHALLENGE_TYPE, ChallengeJudge.Batting);
        foreach (var batsman in batsmen)
        {
            SetStatsData(BATSMEN_TYPE, GetBatsManHand(batsman.mAssignedCricketer._BattingHand));
            SetStatsData(CRICKETER_RARITY, GetCricketerRarity(batsman.mAssignedCricketer._Rarity));
            SetStatsData(CRICKETER_MODE, GetCricketerMode(batsman.mAssignedCricketer._PlayingMode));
            SetStatsData(FOUR, batsman.m4s);
            SetStatsData(SIX, batsman.m6s);
            SetStatsData(BATSMAN_SCORE, batsman.mRun);
            Judge(challenges);
        }
    }

    private void JudgeBowlers(List<SocialChallange_ChallangesFetch> challenges, Bowler[] bowlers)
    {
        SetStatsData(CHALLENGE_TYPE, ChallengeJudge.Bowling);
        foreach (var bowler in bowlers)
        {
            SetStatsData(BOWLER_TYPE, GetBowlerType(bowler.mAssignedCricketer._BowlingType));
            SetStatsData(CRICKETER_RARITY, GetCricketerRarity(bowler.mAssignedCricketer._BowlingRarity));
            SetStatsData(WICKETS_TAKEN, bowler.mWicket);
            SetStatsData(WICKET_HIT, bowler.mBowledOuts);
            SetStatsData(CATCH_OUTS, bowler.mCatchOuts);
            SetStatsData(OVERS, bowler.GetTotalOver(out _));
            SetStatsData(DELIVERIES, bowler.mBall);
            Judge(challenges);
        }
    }

    private void Judge(List<SocialChallange_ChallangesFetch> challenges)
    {
        foreach (var challenge in challenges)
            new ChallengeJudge(challenge, GetStatsData()).Judge();
    }

    private void Store(SeasonModeChallengesGWData record, bool updateOnServer) =>
        SeasonModeData.SaveSeasonModeChallengeGwData(record, pSeasonId, updateOnServer);
}
