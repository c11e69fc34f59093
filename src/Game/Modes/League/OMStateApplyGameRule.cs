using Game.Match;
using Game.Services;

namespace Game.Modes;

/// <summary>What the league adds to the rules: a save after each over, and a win that opens the next fixture.</summary>
public sealed class OMStateApplyGameRule(int aStateId, GamePlayOfflineMode aGamePlay) : MatchRules(aStateId, aGamePlay, RuleSwitches.OfflineLeague)
{
    protected override bool MayRevive(int cricketerId) => false;

    protected override void BallStands(in BallVerdict ball)
    {
        if (ball.NeedsBowler)
            aGamePlay.SaveMatch();
    }

    protected override void BookResult(GameResult result)
    {
        if (result != GameResult.WON)
            return;
        OfflineModeProfileData.Instance.BookLeagueWin(aGamePlay.FixtureIndex);
        ProfileManager.Instance.AddTournamentXp(RemoteConfigHandler.GetInt("KEY_TOURNAMENT_XP_DEFAULT"), true, SyncPoint.TAG_PROFILE_SCORE);
    }
}
