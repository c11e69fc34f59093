using System.Numerics;
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Presentation.Cards;
using Game.Presentation.Sound;

namespace Game.VersusUi;

/// <summary>
/// The eleven places of a side beside the cards that may stand there. Cards are carried onto places, and places onto each other: by
/// dragging, or by pressing one and then the other. A mode says whose cards, by which rules, and what follows.
/// </summary>
public abstract class LineUpScreen : ModeScreen, ILineUpScreen
{
    public DragAndDrop _Area = null!;
    public Rows _Places = null!;
    public Rows _Cards = null!;
    public ScrollView _Scroll = null!;
    public Choices _Roles = null!;
    public Label _BattingPowText = null!;
    public Label _BowlingPowText = null!;
    public Button _Continue = null!;
    public Button _Details = null!;

    /// <summary>Enter presses it as long as hardly anybody stands in the side.</summary>
    public Button _PickForMe = null!;

    private IReadOnlyList<CricketerCard> cards = [];
    private LineUpLesson? lesson;
    private int shownStamina;

    protected internal LineUp Side { get; private set; } = null!;

    /// <summary>Nobody's trade matters without them.</summary>
    protected virtual LineUpRules? Rules => null;

    protected abstract int[] Saved { get; }

    /// <summary>The tab on which it opens.</summary>
    protected virtual int FirstTab => 0;

    /// <summary>False while a lesson wants something else first.</summary>
    private bool MayContinue => Side.IsFull;

    /// <summary>Whom the player can choose from, the best first.</summary>
    protected abstract IReadOnlyList<CricketerCard> FindCards();

    public abstract void OnContinue();

    public void OnClickAutoSelect()
    {
        Side.Select(InOrderOfWorth(cards));
        Refresh();
        if (MayContinue && !Spotlight.IsShown)
            World.Current.Ui.SetFocus(_Continue);
    }

    /// <summary>All, batsmen, bowlers, wicket-keepers or all-rounders.</summary>
    public void SortCardsBy(int tab)
    {
        _Scroll.ScrollTo(Vector2.Zero);
        ShowCards();
    }

    /// <summary>Opens the card that is held, or the man who stands in the place that is held.</summary>
    public void OnDetails()
    {
        var held = CardOf(_Area.Held?.Object);
        _Area.Cancel();
        if (held != null)
            Open(held);
    }

    public virtual void UpdateBlockStamina(int cricketerId, int stamina)
    {
        foreach (var block in _Places.Object.GetComponentsInChildren<UiCricketerBlock>())
            if (block.mCricketerCard?.pCricketer?._CricketerId == cricketerId)
                block.SetCricketerStamina(stamina);
        Changed();
    }

    /// <summary>Puts a card into a place, or says why it can't stand there.</summary>
    internal void Put(CricketerCard card, int place)
    {
        if (Side.Put(card, place) is { } complaint)
            Dialogs.Tell("KEY_NO_MORE_PLAYER_ALLOWED_HEADING", complaint, button: "KEY_CONTINUE");
        Refresh();
    }

    protected override void Created()
    {
        base.Created();
        _Area.Dropped.Add(Drop);
    }

    protected override void Disabled()
    {
        base.Disabled();
        lesson?.End();
    }

    /// <summary>Tells a newcomer these things one after the other, and then shows him how a card gets into the side.</summary>
    protected void Teach(params (Widget? About, string Text)[] tips) => (lesson ??= new(this)).Begin(tips);

    protected virtual void Open(CricketerCard card) => StoreFront.Current?.ShowCard(card);

    /// <summary>Whom a side that is picked for the player prefers.</summary>
    protected virtual IReadOnlyCollection<CricketerCard> InOrderOfWorth(IReadOnlyCollection<CricketerCard> from) => from;

    protected override void Fill()
    {
        ProfileManager.Instance.InitEventModeSpecific();
        cards = FindCards();
        Side = new LineUp(Rules);
        Side.Load(Saved, cards);
        _Roles.SetWithoutTelling(FirstTab);
        Refresh();
    }

    protected override void Tick()
    {
        base.Tick();
        _Details.IsInteractable = _Area.Held != null;

        // Somebody may have been refreshed in his details, or by the time.
        if (Side is not { Stamina: var stamina } || stamina == shownStamina)
            return;
        shownStamina = stamina;
        foreach (var card in Side.Cards)
            UpdateBlockStamina(card.pCricketer!._CricketerId, card.pCurrentStamina);
    }

    /// <summary>Cards or places have changed.</summary>
    protected void Refresh()
    {
        _Places.Show(Side.Places.Index(), (UiCricketerBlock block, (int Index, CricketerCard? Card) place) => ShowPlace(block, place.Index, place.Card));
        ShowCards();
        Changed();
    }

    protected virtual void ShowPlace(UiCricketerBlock block, int place, CricketerCard? card) => block.SetData(place, card, Side.RoleOf(place));

    protected virtual void ShowCard(UiCricketerCard view, CricketerCard card) => view.SetInfo(card, screen: this);

    /// <summary>Shows what follows from the side as it stands.</summary>
    protected virtual void Changed()
    {
        _BattingPowText.Text = Side.Batting.InFigures();
        _BowlingPowText.Text = Side.Bowling.InFigures();
        _Continue.IsInteractable = MayContinue;
        _PickForMe.IsDefault = !Side.Cards.Skip(1).Any();
    }

    private static CricketerCard? CardOf(SceneObject? item) =>
        item?.GetComponentInParents<UiCricketerBlock>()?.mCricketerCard ?? item?.GetComponentInParents<UiCricketerCard>()?.GetMyCricketerCard();

    private void Drop(SceneObject carried, SceneObject target)
    {
        if (target.GetComponentInParents<UiCricketerBlock>() is not { } place)
            return;
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.CARD_SELECT, false, 1);
        if (carried.GetComponentInParents<UiCricketerBlock>() is not { } from)
        {
            Put(CardOf(carried)!, place.Place);
            return;
        }
        Side.Move(from.Place, place.Place);
        Refresh();
    }

    private void ShowCards()
    {
        Cricketer.Mode? trade = _Roles.Chosen switch
        {
            1 => Cricketer.Mode.BATSMAN,
            2 => Cricketer.Mode.BOWLER,
            3 => Cricketer.Mode.WICKET_KEEPER,
            4 => Cricketer.Mode.ALL_ROUNDER,
            _ => null,
        };
        _Cards.Show(Ordered(cards.Where(card => trade == null || card.pCricketer!._PlayingMode == trade)), (UiCricketerCard view, CricketerCard card) =>
        {
            ShowCard(view, card);
            view.SetInTeamTag(Side.Has(card));
        });
    }

    /// <summary>The order in which the cards of a tab are listed.</summary>
    protected virtual IEnumerable<CricketerCard> Ordered(IEnumerable<CricketerCard> listed) => listed;
}
