/*
 * Lets the player open a room for a ticket or join one by its code, and leads him on to the versus
 * screen. Both buttons hand their step to WhenConnected, which keeps it in onceConnected until the
 * server is reached; Connected then runs it, and the room's answer arrives in Joined, CreateFailed
 * or JoinFailed. The pending step and the loading bar together make the screen busy, which holds
 * back further presses. The action in pressed is what the retry dialog repeats after a lost
 * connection. Tick gives the code field the keys whenever nothing covers it.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Lobby;

/// <summary>Where two friends meet: one opens a room and gets a code, the other types it.</summary>
public sealed class UiLobbyMainScreen : ModeScreen
{
    private const int MostTries = 3;

    public InputField _codeInput = null!;
    public Button _btnCodeSubmit = null!;
    public Label _textMsgJoinPopup = null!;
    public PriceButton _btnHost = null!;
    public Button _btnMyTeam = null!;
    public SceneObject _signImageNotReady = null!;
    public ChallengeHandler _Challenges = null!;
    public Widget _HostPanel = null!;
    public Widget _JoinPanel = null!;

    /// <summary>How others get onto the same server.</summary>
    public Label _ServerNote = null!;

    private readonly Subscriptions listening = new();
    private readonly RoomLesson lesson = new();
    private Action? onceConnected;

    /// <summary>What the player has pressed: after a failure all of it is done again, the ticket included.</summary>
    private Action pressed = null!;
    /// <summary>
    /// Counts the codes refused as duplicates since the button was pressed. Zero also tells
    /// CreateRoom that the last code may still be used.
    /// </summary>
    private int tries;

    /// <summary>As far as it stands there.</summary>
    private string code = "";

    /// <summary>The player is to type the code, as soon as nothing lies over the screen.</summary>
    private bool isCodeNext;

    protected override int Id => UiScreenID.SCREEN_LOBBY_MAIN_SCREEN;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static Cost Fee => new(RewardTypeEnum.eFriendsTicket, StaticGameData.Instance.mLobbyModeGlobalData._MatchEntryFee);

    /// <summary>His friend has to open that room once more.</summary>
    private bool IsCodeOfLastMatch => Rooms.LastFriendly is { IsTyped: true, Code: var last } && _codeInput.Text == last;

    /// <summary>
    /// The pending step is cleared as soon as the connection stands, but the loading bar stays on
    /// until the room has answered, so both are needed to cover the whole wait.
    /// </summary>
    private bool IsBusy => onceConnected != null || _LoadingBar.IsActive;

    public override void OnBack()
    {
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else if (IsBusy)
            Notices.RefuseBackKeyWhileWaiting();
        else
            mUiHome.GoTo(UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN);
    }

    public void BtnCreateRoom()
    {
        if (IsBusy)
            return;
        AnalyticsEvent.FPVPMainMenuEvent("Host");
        if (!Fee.IsCovered)
        {
            Fee.SayMissing(info: "KEY_ROOM_NO_TICKET");
            return;
        }
        UIDisplayNamepopup.Gate(() =>
        {
            // The ticket is set aside before there is a connection or a room. That is why every
            // failure from here on has to pass through Disconnected, which gives it back.
            RoomReports.RoomIsOpened(Fee);
            ProfileManager.Instance.AddInFTRefundHolder(Fee.Amount);
            mUiHome._RefUiTopBar.ShowTempFTConsumeAnim(Fee.Amount);
            (tries, pressed) = (0, BtnCreateRoom);
            WhenConnected(CreateRoom);
        });
    }

    public void BtnEnterCode()
    {
        // Enter in the code field comes here too, past the button, so the button's state has to be
        // checked again.
        if (IsBusy || !_btnCodeSubmit.IsInteractable)
            return;
        AnalyticsEvent.FPVPMainMenuEvent("Joined");
        UIDisplayNamepopup.Gate(() =>
        {
            pressed = BtnEnterCode;
            // The code is read when the connection stands, not when the button is pressed.
            WhenConnected(() => Rooms.JoinRoom(_codeInput.Text));
        });
    }

    /// <summary>To the side that he puts together himself.</summary>
    public void BtnMyTeam()
    {
        if (IsBusy)
            return;
        AnalyticsEvent.FPVPMainMenuEvent("Click_my_team");
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION);
    }

    /// <summary>To what he gets for social points.</summary>
    public void BtnSocialShop()
    {
        if (!IsBusy)
            UiTopBar.ShowLobbyStorePopUp(StoreCategory.SocialItem);
    }

    /// <summary>The player has typed or pasted something.</summary>
    public void ValueChangeCheck()
    {
        // The field may hold only what RoomCode.Read makes of the input. If nothing is left of a
        // non-empty input, the previous code is put back; an input that is itself empty is
        // accepted, so the field can be cleared.
        var typed = _codeInput.Text;
        var read = RoomCode.Read(typed);

        // A sign that stands in no code takes the place of none.
        var isRefused = read.Length == 0 && typed.Length > 0;

        // Then it is told once more.
        _codeInput.Text = isRefused ? code : read;
        if (isRefused)
            _codeInput.Renew();
        code = _codeInput.Text;
        // Asks about the raw input, because the field has been corrected by now and would no
        // longer show the foreign signs.
        if (RoomCode.HasOthers(typed))
            Complain("KEY_ROOM_OTHER_LETTERS");
        else
            _textMsgJoinPopup.Term = IsCodeOfLastMatch ? "KEY_ROOM_JOIN_AGAIN" : "KEY_ROON_JOIN_MSG";
        _btnCodeSubmit.IsInteractable = _codeInput.Text.Length >= StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeCodeLength;

        // Who is typing a code doesn't want a room of his own.
        _btnHost.Button.IsDefault = _codeInput.Text.Length == 0;
    }

    public void OnEditEnded()
    {
        var input = World.Current.Input;
        if (input.WentDown(Key.Enter))
            BtnEnterCode();
        else if (input.WentDown(Key.Escape))
            OnBackKey();
    }

    protected override IEnumerator<Wait> LoadOwnTables() =>
        Need(this, FileDownloadCheckPoint.eLobbyModeCheckpoint).GetEnumerator();

    protected override void Fill()
    {
        // Whatever is left of an earlier room ends first, and a step still waiting for the
        // connection is dropped so that it can't run on the fresh screen.
        RealtimeController.End();
        onceConnected = null;
        // Only a code that the player typed himself comes back; as a host he finds the field
        // empty. The check is called right after, so that the message, the button and the
        // remembered code agree with the field.
        _codeInput.Text = Rooms.LastFriendly is { IsTyped: true, Code: var last } ? last : "";
        ValueChangeCheck();
        _btnHost.Show(Fee.Icon, Fee.Amount);
        _signImageNotReady.IsActive = !FriendsTeam.IsReady;
        _ServerNote.Term = ServerLink.Current is { IsOwn: true } ? "KEY_ROOM_OWN_SERVER" : "KEY_ROOM_SAME_SERVER";
        // The lesson is left out when GiveBack reports true, and otherwise waits behind the name
        // popup.
        if (!RoomFee.GiveBack())
            UIDisplayNamepopup.Gate(Teach);
        _Challenges.ReadChallengesFromServer();
        isCodeNext = true;
        // Connects ahead of any press. No step is pending yet, so success does nothing more and a
        // failure shows no retry dialog.
        if (InternetReachabilityVerifier.IsVerified)
            Rooms.Connect();
    }

    protected override void Enabled()
    {
        base.Enabled();
        listening.To(Rooms.HandleConnectToMaster, Connected);
        listening.To(Rooms.HandleDisconnectToMaster, Disconnected);
        listening.To(Rooms.HandleCreateRoomFail, CreateFailed);
        listening.To(Rooms.HandleJoinRoom, Joined);
        listening.To(Rooms.HandleJoinRoomFail, JoinFailed);
    }

    protected override void Disabled()
    {
        base.Disabled();
        lesson.End();
        listening.End();
    }

    // Whatever lies over the screen has the keys.
    protected override void Tick()
    {
        base.Tick();
        // Without a screen manager the pattern doesn't match either, and the screen counts as
        // covered.
        var isCovered = IsBusy || Spotlight.IsShown || UiScreenManager.pInstance is not { pCurrentScreen: not UiDialog, IsOpeningDialog: false };
        World.Current.Ui.DefaultField = isCovered ? null : _codeInput;
        if (isCovered)
        {
            _codeInput.EndEdit();
            isCodeNext = true;
        }
        else if (isCodeNext)
        {
            // Cleared at once, so the focus is set once after each covering and not again in every
            // tick.
            isCodeNext = false;
            World.Current.Ui.SetFocus(_codeInput);
            _codeInput.GoOn();
        }
    }

    private void Teach()
    {
        // The lesson is closed in Disabled; one begun after that would have nobody to end it.
        if (IsActive)
            lesson.Begin(this);
    }

    // The friend of the last match still has its code.
    private void CreateRoom() => Rooms.CreateRoom(tries == 0 && Rooms.LastFriendly.Code is { Length: > 0 } last ? last : RoomCode.Draw());

    private void WhenConnected(Action act)
    {
        (onceConnected, _LoadingBar.IsActive) = (act, true);
        // With a true answer the step runs right here, otherwise it waits for
        // HandleConnectToMaster. The step has to be stored before this call for either way to find
        // it.
        if (Rooms.Connect())
            Connected();
    }

    private void Connected()
    {
        // Taken out before it runs, so a second report of the connection finds nothing to repeat.
        var act = onceConnected;
        onceConnected = null;
        act?.Invoke();
    }

    // Unless something was asked for, the line is tried again when it is needed.
    private void Disconnected(DisconnectCause cause)
    {
        // Has to be read before the next line clears both things that it is made of.
        var wasBusy = IsBusy;
        (onceConnected, _LoadingBar.IsActive) = (null, false);
        // The refund's text goes below the error, and TrimEnd removes the line break if that text
        // is empty.
        if (wasBusy)
            Dialogs.AskToRetry(pressed, mUiHome.OnClickHome, info: $"{I2Utility.GetTermValue("KEY_ERROR_NOTINTERNET_POPUP_INFO")}\n{RoomFee.Refund()}".TrimEnd());
        else
            RoomFee.GiveBack();
    }

    private void CreateFailed(int error)
    {
        // Only a duplicate code is worth another attempt. The first goes out with tries at 0 and
        // may reuse the last code, the next two at 1 and 2 with drawn ones; the third refusal
        // makes it 3 and ends in Disconnected. The loading bar is still on then, so the player
        // gets the retry dialog and his refund.
        if (error == RealtimeData.ERROR_DUPLICATE_ROOM && ++tries < MostTries)
            CreateRoom();
        else
            Disconnected(DisconnectCause.Timeout);
    }

    private void Joined()
    {
        // Nobody can slip in between two friends.
        if (!Rooms.HOST)
            Rooms.CloseRoom();
        // The second value says whether the code was typed, which is true for the guest alone.
        // Fill and IsCodeOfLastMatch rely on it.
        Rooms.LastFriendly = (Rooms.roomCode, !Rooms.HOST);
        _LoadingBar.IsActive = false;
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_LOBBY_MODE_VS_SCREEN);
    }

    private void JoinFailed(int error)
    {
        (_LoadingBar.IsActive, isCodeNext) = (false, true);
        // What is wrong with the code or the room is said at the field, which gets the focus back
        // for another try. Any other error is handled like a bad connection, with a dialog that
        // repeats the joining. No ticket was set aside for joining, so none is returned.
        switch (error)
        {
            case RealtimeData.ERROR_INVALID_ROOM or RealtimeData.ERROR_DESTORY_ROOM:
                Complain(IsCodeOfLastMatch ? "KEY_ROOM_NOT_OPEN_AGAIN" : "KEY_ROON_JOIN_MSG_ERROR_INVALID_CODE");
                break;
            case RealtimeData.ERROR_FULL_ROOM:
                Complain("KEY_ROON_JOIN_MSG_ERROR_ROOM_FULL");
                break;
            case Wire.Answer.TooManyTries:
                Complain("KEY_ROOM_TOO_MANY_TRIES");
                break;
            default:
                Dialogs.AskToRetry(BtnEnterCode, mUiHome.OnClickHome);
                break;
        }
    }

    private void Complain(LocalizationKey text) => _textMsgJoinPopup.Text = $"<color=red>{text}</color>";
}
