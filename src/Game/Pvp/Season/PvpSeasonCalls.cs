using Game.App.Screens;
using Game.Home;

namespace Game.Pvp;

/// <summary>Tells whoever is on a screen of the season that a round or the season has ended, and brings him on from there.</summary>
public sealed class PvpSeasonCalls : Component
{
    /// <summary>What he does here is as good in the next round.</summary>
    public bool _StaysInNextRound;

    /// <summary>The end of a round is nothing that he has to be told here.</summary>
    public bool _IgnoresRounds;

    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    protected override void Enabled()
    {
        if (!_IgnoresRounds)
            Season.AdvancementStarted.Add(TellAdvancement);
        Season.SeasonEnded.Add(TellEnd);
    }

    protected override void Disabled()
    {
        Season.AdvancementStarted.Remove(TellAdvancement);
        Season.SeasonEnded.Remove(TellEnd);
    }

    private static void TellEnd() => UiPvpRewardPopup.TellSeasonEndThen(static () =>
    {
        // What he had open there is about a season that is over.
        UiScreenManager.pInstance!.CloseDialogs();
        UiHome.Current?.OnClickHome();
    });

    private void TellAdvancement() =>
        Dialogs.Tell("KEY_PVP_ADVANCEMENT_START_TITLE", "KEY_PVP_ADVANCEMENT_START_MSG", _StaysInNextRound ? null : static () => UiHome.Current?.OnClickPvp());
}
