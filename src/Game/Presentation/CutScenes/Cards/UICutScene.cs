/*
 * Shows and removes the cards over a cut-scene through five anchors, which do the sliding.
 * PlayerEntryCard fills the first two and PlayerCardExit empties them; the third holds the panel
 * of a bowler or a dismissed batsman, and the last two the incoming batsmen. The bowler's name is
 * kept from PlayerEntryCard until the timelines complete, so that his entry and exit are both
 * signalled. Movement runs on the screen clock.
 */
using System.Numerics;
using Framework.Tweens;
using Game.Match;
using Game.Services;

namespace Game.Presentation.CutScenes;

/// <summary>The cards with a player's name and figures that lie over a cut-scene.</summary>
public sealed class UICutScene : Component
{
    private const string Cards = "InGameUI/Cards/";
    private const string BowlerCard = Cards + "PfBowlerEntryCard";
    private const string ExitCard = Cards + "PfBatsmanExitCard";
    private const string EntryCard = Cards + "PfBatsmanEntryCard";
    private const float PanelSeconds = 0.5f;
    private const float BatsmanSeconds = 0.7f;
    private const float CardInSeconds = 1;
    private const float CardOutSeconds = 0.5f;

    public static readonly Signal OnIntroCutSceneSkippedEvent = new();
    public static readonly Signal OnBowlerEntry = new();
    public static readonly Signal OnBowlerExit = new();

    /// <summary>The two entry cards, the panel that comes from below, the right batsman and the left.</summary>
    public CardAnchor _ParentCard1 = null!;
    public CardAnchor _ParentCard2 = null!;
    public CardAnchor _ParentCard3 = null!;
    public CardAnchor _ParentCard4 = null!;
    public CardAnchor _ParentCard5 = null!;
    public SceneObject _SkipIntroButton = null!;

    /// <summary>
    /// Empty means that no bowler has been announced and no exit signal is due.
    /// </summary>
    private string mBowlerName = "";

    /// <summary>Hangs under the first card once that has arrived.</summary>
    public UIBowlerEntryDisplay? dropdownDisplay { get => field is { IsAlive: true } ? field : null; private set; }

    /// <summary>
    /// Replaces the cards of the first two anchors. An empty bowler name raises no entry signal,
    /// but the cards still come.
    /// </summary>
    public void PlayerEntryCard(List<int> cardIds, bool showDropdown, string header, string bowlerName, string bowlerType)
    {
        DestroyCards();
        mBowlerName = bowlerName;
        if (bowlerName.Length > 0)
            OnBowlerEntry.Raise();
        // Zip ends with the shorter list, so a third id is ignored, one id fills only the first
        // anchor, and none leaves both empty.
        foreach (var (id, anchor) in cardIds.Zip([_ParentCard1, _ParentCard2]))
        {
            var card = anchor.Show<CricketerEntryCard>(Cards + nameof(CricketerEntryCard), CardInSeconds);
            card.SetInfo(CardOf(id), isFresh: showDropdown);
            // Waits for the 1 second in which the card slides in, so that the display opens under
            // a card at rest.
            if (showDropdown && anchor == _ParentCard1)
                Tween.Call(card.Object, CardInSeconds, card, arrived => DropDown(arrived, header, bowlerName, bowlerType), Clocks.Screen);
        }
    }

    public void PlayerCardExit()
    {
        // The display takes 1 second to fold up, which is just the delay of the first card, so it
        // is shut when the card sets off. The second card leaves from 0.5 to 1 second, the first
        // from 1 to 1.5. If no card leaves the first anchor, the display stays open.
        if (_ParentCard1.SlideOut(CardOutSeconds, delay: 2 * CardOutSeconds))
            dropdownDisplay?.dropDown.Transform.ScaleTo(new Vector3(1, 0, 1), 2 * CardOutSeconds, Clocks.Screen).Ease(Ease.InExpo);
        _ParentCard2.SlideOut(CardOutSeconds, delay: CardOutSeconds);
    }

    public void DestroyCards()
    {
        _ParentCard1.Clear();
        _ParentCard2.Clear();
    }

    public void SetBowlerInfo(Bowler bowler) => _ParentCard3.Show<UIBowlerEntryDataInfo>(BowlerCard, PanelSeconds).SetInfo(bowler);

    public void SetBatsmanExitInfo(BatsMan batsman) => _ParentCard3.Show<UIBatsmanExitDataInfo>(ExitCard, PanelSeconds).SetInfo(batsman);

    /// <summary>
    /// A batsman without a card in the profile gives a null portrait, and SetInfo then leaves the
    /// pictures alone.
    /// </summary>
    public void SetBatsmanEntryInfo(BatsMan batsman, bool isLeftCard) =>
        (isLeftCard ? _ParentCard5 : _ParentCard4).Show<UIBatsmanEntryDataInfo>(EntryCard, BatsmanSeconds)
            .SetInfo(batsman, ProfileManager.Instance.GetCrickterCardInfo(batsman.mAssignedCricketer._CricketerId)?.Portrait);

    public void PlayerInfoPanelExit() => _ParentCard3.MakeRoom(PanelSeconds);

    public void FlushBatsmanEntryData()
    {
        _ParentCard4.MakeRoom(BatsmanSeconds);
        _ParentCard5.MakeRoom(BatsmanSeconds);
    }

    /// <summary>
    /// Hides the button before raising the signal, so listeners already find it gone.
    /// </summary>
    public void OnSkipIntroClicked()
    {
        AnalyticsEvent.FtueEvent("skip_intro", isSkipped: false, skipIndex: -1, attempts: -1);
        _SkipIntroButton.IsActive = false;
        OnIntroCutSceneSkippedEvent.Raise();
    }

    // The first copy of a template is slow to make. That is done while the match loads.
    protected override void Created()
    {
        foreach (var card in (string[])[BowlerCard, ExitCard, EntryCard])
            World.Current.Ui.Templates.Get(card).Create(Object).Destroy();
    }

    /// <summary>
    /// The signal is static and outlives this component, so Disabled has to take the handler off
    /// again.
    /// </summary>
    protected override void Enabled() => TimeLineManager.OnTimelinesPlayCompletedEvent.Add(OnIntroTimelineCompleted);

    protected override void Disabled() => TimeLineManager.OnTimelinesPlayCompletedEvent.Remove(OnIntroTimelineCompleted);

    /// <summary>The player's own card, or else whoever plays under that id.</summary>
    private static CricketerCard CardOf(int id)
    {
        // Outside a match both teams are missing and the list is empty, so the search goes on to
        // the static data. An id found nowhere gives the card of a blank Cricketer instead of
        // null.
        var match = World.Current.Scenes.FindFirst<GamePlayBase>();
        Cricketer[] playing = [.. match?.mBattingTeam?.GetCricketerList() ?? [], .. match?.mBowlingTeam?.GetCricketerList() ?? []];
        return ProfileManager.Instance.GetCrickterCardInfo(id)
            ?? new(Array.Find(playing, cricketer => cricketer._CricketerId == id) ?? StaticGameData.Instance.GetAllCricketerDataById(id, GameMode.EVENT) ?? new Cricketer());
    }

    private void DropDown(CricketerEntryCard card, string header, string bowlerName, string bowlerType)
    {
        var display = dropdownDisplay = World.Current.Ui.Templates.Get(Cards + "PfBowlerEntryDisplay").Create<UIBowlerEntryDisplay>(card._Below);
        display.setInfo(header, bowlerName, bowlerType);
        // Starts with no height and grows to full size over half a second.
        display.dropDown.Transform.LocalScale = new Vector3(1, 0, 1);
        display.dropDown.Transform.ScaleTo(Vector3.One, PanelSeconds, Clocks.Screen).Ease(Ease.InSine);
    }

    /// <summary>
    /// Also runs when no bowler was shown. The name is cleared after the signal, so the next
    /// completion without a new bowler raises no second exit.
    /// </summary>
    private void OnIntroTimelineCompleted()
    {
        if (mBowlerName.Length > 0)
            OnBowlerExit.Raise();
        mBowlerName = "";
        _SkipIntroButton.IsActive = false;
    }
}
