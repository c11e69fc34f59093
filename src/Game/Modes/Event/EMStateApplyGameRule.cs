using Game.Match;
using Game.Services;

namespace Game.Modes;

/// <summary>What an event adds to the rules: no revives, no screens between the balls, and a result that the event books.</summary>
public sealed class EMStateApplyGameRule(int aStateId, GamePlayEventMode aGamePlay) : MatchRules(aStateId, aGamePlay, RuleSwitches.Event)
{
    /// <summary>The match is decided, and its score card is as it ended. The event books it in this tick.</summary>
    public static readonly Signal<ScoreCard, GameResult> OnEventMatchDecided = new();

    protected override bool MayRevive(int cricketerId) => false;

    protected override void BallStands(in BallVerdict ball)
    {
    }

    protected override void BookResult(GameResult result) => ProfileManager.Instance.Together(() =>
    {
        if (result == GameResult.WON)
            ProfileManager.Instance.AddTournamentXp(RemoteConfigHandler.GetInt("KEY_TOURNAMENT_XP_DEFAULT"), true, SyncPoint.TAG_PROFILE_SCORE);
        OnEventMatchDecided.Raise(aGamePlay.mScoreCard, result);
    });
}
