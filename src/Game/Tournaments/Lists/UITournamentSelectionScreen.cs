using Game.Home;
using static Game.App.Screens.UiScreenID;

namespace Game.Tournaments;

/// <summary>Where the tournaments begin: a door to each of their families.</summary>
public sealed class UITournamentSelectionScreen : ModeScreen
{
    protected override int Id => SCREEN_TOURNAMENT_MAIN_SCREEN;

    public override void OnBack() => mUiHome.OnClickHome();

    public void OnClickInternational() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN);

    public void OnClickDomestic() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_DOMESTIC_SCREEN);

    public void OnClickJourney() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_JOURNEY_SCREEN);

    public void OnClickPremierJourney() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_PREMIER_SCREEN);

    protected override void Fill()
    {
        ProfileManager.Instance.mCurrTournamentMode = TournamentMode.NORMAL;
        ActiveTournaments.DeletePremier2020Progress();
        FamilyDoor.ShowAll(this);
        // From the story a tab may lead here past the tiles, where his first tickets would have met him.
        if (QMTModeRewardPopup.IsDue)
            QMTModeRewardPopup.Welcome();
    }
}

/// <summary>The two journeys through the years.</summary>
public sealed class UITournamentJourneyScreen : ModeScreen
{
    public enum E_ButtonID
    {
        WorldCupJourney,
        PremierJourney,
    }

    protected override int Id => SCREEN_TOURNAMENT_JOURNEY_SCREEN;

    public override void OnBack() => mUiHome.ShowChildScreen(SCREEN_TOURNAMENT_MAIN_SCREEN);

    public void OnButtonClick(E_ButtonID button) =>
        mUiHome.ShowChildScreen(button == E_ButtonID.WorldCupJourney ? SCREEN_TOURNAMENT_RTWC_SCREEN : SCREEN_TOURNAMENT_RTPL_SCREEN);

    protected override void Fill() => FamilyDoor.ShowAll(this);
}
