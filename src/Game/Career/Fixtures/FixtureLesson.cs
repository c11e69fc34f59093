using Game.App.Screens;
using Game.Services;

namespace Game.Career;

/// <summary>Shows a new player the challenges of his first fixture, then its button.</summary>
internal sealed class FixtureLesson(SeasonRun run)
{
    private Spotlight? light;

    public bool IsRunning => light is { IsAlive: true };

    /// <summary>Only until he has pressed that button once: nothing is said twice.</summary>
    public void BeginIfDue(SeasonModeFixture tile)
    {
        if (!CareerScreen.IsInTutorial || run.Record._TotalMatchPlayCount > 0)
            return;
        light = Spotlight.Show(tile._ChallengePanel, I2Utility.Format("KEY_PLAY_OFF_BOWLING_FTUE_FIXURE_CHALLENGE_INFO"), () =>
        {
            AnalyticsEvent.TournamentFTUEEvent("Click_Next(Inside_Roster Screen)", "");
            light = Spotlight.Show(tile._Play, "", static () => AnalyticsEvent.TournamentFTUEEvent("Click_Play", ""));
        });
    }
}
