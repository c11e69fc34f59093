using Game.App.Screens;
using Game.Home;
using Game.Presentation.Cards;

namespace Game.VersusUi;

/// <summary>A side for races. Nobody tires in them, and a card that the player lacks can be bought on the spot.</summary>
public abstract class RaceLineUpScreen : LineUpScreen
{
    private const int BatsmenTab = 1;

    protected static ProfileManager Player => ProfileManager.Instance;

    /// <summary>His first side isn't finished: until then he stays.</summary>
    protected abstract bool IsInLesson { get; }

    protected abstract TopBarLayout TopBar { get; }

    protected sealed override int FirstTab => BatsmenTab;

    public sealed override void UpdateBlockStamina(int cricketerId, int stamina)
    {
    }

    public sealed override void OnBack()
    {
        if (!IsReady)
            mUiHome.OnClickHome();
        else if (IsInLesson)
            Notices.RefuseBackKey();
        else
            Leave();
    }

    public override void Show()
    {
        mUiHome._RefUiTopBar.Lay(TopBar);
        base.Show();
    }

    protected abstract void Leave();

    /// <summary>How the player has a card, or what a match with it costs him.</summary>
    protected abstract void ShowStatus(UiCricketerCard view, CricketerCard card);

    /// <summary>What is counted of a man in the side; nothing when nothing is.</summary>
    protected virtual string MatchesOf(CricketerCard card) => "";

    protected override void Open(CricketerCard card) => StoreFront.Current?.ShowCard(card, isForRace: true);

    protected sealed override void ShowPlace(UiCricketerBlock block, int place, CricketerCard? card)
    {
        base.ShowPlace(block, place, card);
        block.SetCricketerMatchCount(card == null ? "" : MatchesOf(card));
    }

    protected sealed override void ShowCard(UiCricketerCard view, CricketerCard card)
    {
        base.ShowCard(view, card);
        ShowStatus(view, card);
    }

    protected override IReadOnlyCollection<CricketerCard> InOrderOfWorth(IReadOnlyCollection<CricketerCard> from) =>
        [.. from.OrderByDescending(static card => LineUp.SkillOf(card.pCricketer!))];

    protected override void Enabled()
    {
        base.Enabled();
        Player.RegisterCardUpdateInInventoryStatus(CountAnew);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Player.UnRegisterCardUpdateInInventoryStatus(CountAnew);
    }

    // He has bought a card.
    private void CountAnew()
    {
        if (IsReady)
            Refresh();
    }
}
