using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Services;

namespace Game.VersusUi;

/// <summary>The player's first race explains itself before its first three balls: the race, the rival's panel, the boosters. The last gives one away.</summary>
internal sealed class RaceLesson(VersusHud hud)
{
    /// <summary>The eleven is picked, and no race has been played yet.</summary>
    private const int FirstMatch = 1;

    private Spotlight? light;
    private int balls;

    public bool IsOn => hud.Mode.Screen == UiScreenID.SCREEN_PVP_MODE_HUD && ProfileManager.Instance.IsPvpModeFtueCompleted() == FirstMatch;

    /// <summary>The ball waits until he has read it.</summary>
    public bool HoldsBall => light is { IsAlive: true };

    /// <summary>He has been shown the boosters, and has time to try one.</summary>
    public bool AwaitsBooster { get; private set; }

    /// <returns>False when there is nothing left to tell.</returns>
    public bool BallIsOffered(Action goOn)
    {
        AwaitsBooster = false;
        if (!IsOn || HoldsBall)
            return HoldsBall;
        switch (++balls)
        {
            case 1:
                light = Spotlight.Show(null, I2Utility.GetTermValue("KEY_RACE_LESSON_START"), goOn);
                return true;
            case 2:
                light = Spotlight.Show(hud._Rival.GetComponent<Panel>(), I2Utility.GetTermValue("KEY_RACE_LESSON_RIVAL"), goOn);
                return true;
            case 3:
                hud.Match.Boosters.IsNextFree = true;
                hud._Boosters.Show(true);
                light = Spotlight.Show(hud._Boosters.GetComponent<Panel>(), I2Utility.GetTermValue("KEY_RACE_LESSON_BOOSTERS"), LetHimPick);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Once he has chosen one, the ball no longer waits.</summary>
    public bool HasJustChosen()
    {
        if (!AwaitsBooster || hud.Match.Boosters.Chosen == eBoosterType.NONE)
            return false;
        AwaitsBooster = false;
        AnalyticsEvent.PVP_FTUE_event("Booster_Button_Clicked", $"{hud.Match.Boosters.Chosen}");
        return true;
    }

    public void Close()
    {
        if (HoldsBall)
            light!.Close();
    }

    private void LetHimPick()
    {
        AwaitsBooster = true;
        hud._Boosters._Info.Text = I2Utility.GetTermValue("KEY_RACE_PICK_BOOSTER");
    }
}
