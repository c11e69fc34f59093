/*
 * Turns a TopBarLayout into what is visible and what can be pressed. The Enable methods for the
 * modes choose a layout and pass it to the private Lay, which adds the settings button if asked or
 * goes back to the home layout when the mode is not active. The public Lay then sets every piece
 * anew and refreshes the numbers. The small setters below change single buttons on top of that.
 */
using Framework.Ui;
using static Game.Home.TopBarLayout;

namespace Game.Home;

/// <content>What it shows where. A mode that is left gives the bar back as it is at home.</content>
public sealed partial class UiTopBar
{
    public Button _BtnProfile = null!;
    public Button _BtnSetting = null!;
    public Button _BtnInbox = null!;
    public SceneObject _BtnHome = null!;
    public SceneObject _BtnQuit = null!;
    public SceneObject _BtnGoldPass = null!;
    public SceneObject _BtnSubscription = null!;
    public SceneObject _EnergyBar = null!;
    public SceneObject _ButtonTournamentProgression = null!;
    public SceneObject _CardPacks = null!;
    public SceneObject _Buttons = null!;
    public SceneObject _VersusColour = null!;
    public CanvasGroup _Input = null!;

    public TopBarLayout Layout { get; private set; } = TopBarLayout.Home;

    public void Lay(TopBarLayout layout)
    {
        Layout = layout;
        // Offline, the profile, card packs, gold pass, subscription and inbox are withheld
        // whatever the layout says. Going offline therefore needs another Lay, as ShowOffline
        // does.
        var isOnline = Player is { IsAlive: true, isGameOffline: false };
        foreach (var counter in _Counters)
            counter.Object.IsActive = layout.Shows(counter._Kind);
        _BtnProfile.IsInteractable = isOnline && layout.Has(Piece.Profile);
        _EnergyBar.IsActive = layout.Has(Piece.Energy);
        _ButtonTournamentProgression.IsActive = layout.Has(Piece.Rank);
        _CardPacks.IsActive = isOnline && _RefUiHome != null && layout.Has(Piece.CardPacks);
        _BtnSetting.Object.IsActive = layout.Has(Piece.Settings);
        _BtnQuit.IsActive = layout.Has(Piece.Extras);
        _BtnGoldPass.IsActive = _BtnSubscription.IsActive = isOnline && layout.Has(Piece.Extras) && HomeEntries.Store.IsBuilt;
        _BtnInbox.Object.IsActive = isOnline && HomeEntries.Inbox.IsBuilt;
        _BtnInbox.IsInteractable = true;
        _VersusColour.IsActive = layout.Has(Piece.VersusColour);
        // A counter that has just come into view may hold an old number. Before the bar listens to
        // the profile this call does nothing.
        OnUserProfileDataUpdate(true);
    }

    public void EnableHomeMode() => Lay(TopBarLayout.Home);

    public void EnableLegendaryMode(bool aIsActive, bool aIsSetting) => Lay(Legendary, true, aIsSetting);

    public void EnablePvpMode(bool aIsActive, bool aIsSetting) => Lay(TopBarLayout.Pvp, aIsActive, aIsSetting);

    public void EnablePvpMainScreenMode(bool aIsActive, bool aIsSetting) => Lay(PvpMain, aIsActive, aIsSetting);

    public void EnableLobbyMode(bool aIsActive) => Lay(TopBarLayout.Lobby, aIsActive, false);

    public void EnableEventsMode(bool aIsActive, bool aIsSetting) => Lay(TopBarLayout.Events, aIsActive, aIsSetting);

    public void EnableQMTournamentMode(bool aIsActive) => Lay(QMTournament, aIsActive, false);

    public void EnableStoreMode(bool aIsActive, bool aIsSetting) => Lay(TopBarLayout.Store, aIsActive, aIsSetting);

    public void EnablePlayoffMode(bool aIsActive, bool aIsSetting) => Lay(Playoff, aIsActive, aIsSetting);

    /// <summary>A disabled bar is seen as ever, but takes no clicks and no keys.</summary>
    public void SetDisable(bool isDisabled) => _Input.IsInteractable = !isDisabled;

    /// <summary>
    /// Lay does not touch the home button, so this outlasts a change of layout.
    /// </summary>
    public void EnableHomeButton(bool isShown) => _BtnHome.IsActive = isShown;

    /// <summary>
    /// Holds until the next Lay, which goes by the Settings piece again.
    /// </summary>
    public void EnableSettingButton(bool isShown) => _BtnSetting.Object.IsActive = isShown;

    /// <summary>
    /// Undone by the next Lay, which makes the inbox button pressable again.
    /// </summary>
    public void SetInboxButtonInteractable(bool isOn) => _BtnInbox.IsInteractable = isOn;

    /// <summary>
    /// Lay changes only whether this button is seen, so a locked one stays locked until it is
    /// released here.
    /// </summary>
    public void SetSettingButtonInteractable(bool isOn) => _BtnSetting.IsInteractable = isOn;

    public void SetProfileButtonInteractable(bool isOn) => _BtnProfile.IsInteractable = isOn;

    public bool IsSettingBtnInteractable() => _BtnSetting.IsInteractable;

    /// <summary>
    /// The with expression makes a copy, so the shared static layouts stay as they are. Pvp has
    /// pieces 32 and 64, and with settings (8) the copy holds 104.
    /// </summary>
    private void Lay(TopBarLayout layout, bool isActive, bool hasSettings) =>
        Lay(!isActive ? TopBarLayout.Home : hasSettings ? layout with { Pieces = layout.Pieces | Piece.Settings } : layout);
}
