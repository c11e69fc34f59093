/*
 * One row of the live tournament's list, which shows a match and leads into it. SetEventTileInfo
 * must come first, as it keeps the event and the home screen that the click handlers use. A click
 * passes through EventDoor, and Enter then picks between resuming a match and preparing a new one.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Tournaments;

namespace Game.Events;

/// <summary>A match between two clubs in the list of the live tournament.</summary>
public sealed class UILiveTournamentEventTile : Component
{
    public Button _Button = null!;
    public UITeamDataWidget[] _Sides = [];
    public Countdown _Timer = null!;
    public SceneObject _EnterPanel = null!;
    public Label _TextEnter = null!;

    private EventData mEventData = null!;
    private UiHome mUiHome = null!;

    /// <param name="list">Is loaded anew when the match begins or ends.</param>
    public void SetEventTileInfo(UiHome home, EventData shown, UILiveTournamentHomeScreen list)
    {
        (mUiHome, mEventData) = (home, shown);
        var match = new LiveMatch(shown);
        foreach (var (side, club) in _Sides.Zip(match.Sides))
            side.Show(club);
        // A match can be entered only while it is current and when a club was found for each
        // widget.
        var isOpen = shown.mEventType == EventTypeEnum.eCurrent && match.Sides.Count == _Sides.Length;
        (_Button.IsInteractable, _EnterPanel.IsActive) = (isOpen, isOpen);
        // A match under way comes before having taken part: the player has to finish that one
        // first.
        _TextEnter.Term = isOpen && LiveMatch.IsUnderWay ? "KEY_LIVE_RESUME" : shown.mIsParticipated ? "KEY_CONTINUE" : "KEY_ENTER";
        EventTimes.Show(_Timer, shown, list.RestartScreen);
    }

    public void OnEventTileClick()
    {
        // The tile can outlive its event until the list is loaded anew, so the end is checked
        // again at the click.
        if (!mEventData.HasEnded)
            EventDoor.Open(mEventData, mUiHome, Enter);
    }

    public void OnEventRewardClick() => EventRewardsBlockPopup.Open(mEventData);

    private void Enter()
    {
        if (LiveMatch.IsUnderWay)
            mUiHome.OnClickLeagueMatchEvent();
        else
            mUiHome.OnClickLiveTournamentEvenetTile();
    }
}
