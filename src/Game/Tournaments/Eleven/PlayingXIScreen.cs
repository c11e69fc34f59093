/*
 * Lets an eleven be put together from a squad, checked and stored before the match goes on. Fill
 * finds the coming match and hands the stored or default eleven to _xiPlayersView. That column
 * holds the eleven and raises Changed after each press, on which ShowSquad redraws the squad's
 * rows and the ratings. OnContinueBtnClick checks the eleven, saves it if it was changed and calls
 * GoOn, where the subclass for either side takes over.
 */
using Framework.Ui;
using Game.Home;

namespace Game.Tournaments;

/// <summary>A team's squad beside its eleven. The player fixes both sides' before a match, his own first.</summary>
public abstract class PlayingXIScreen : ModeScreen
{
    public UIPlayingXISubView _xiPlayersView = null!;
    public Rows _Squad = null!;
    public Choices _Filters = null!;
    public Label _Hint = null!;
    public MessageLine _Message = null!;
    public Picture _TeamFlag = null!;
    public Label _ScreenTitle = null!;
    public Label _TeamBattingRating = null!;
    public Label _TeamBowlingRating = null!;

    private eCricketerFilterMode filter;

    /// <summary>
    /// The values are also the places of the choices in _Filters, which Fill sets by number, so
    /// both orders must agree.
    /// </summary>
    public enum eCricketerFilterMode
    {
        All,
        Batsman,
        Bowler,
        WicketKeeper,
        AllRounder,
    }

    protected ComingMatch Coming { get; private set; } = null!;

    protected abstract bool IsOwn { get; }

    private bool MayPick => IsOwn || Coming.PicksOpponent;

    /// <summary>
    /// Asked for at each use and not held, so a squad replaced meanwhile, as by StarOffer.Join, is
    /// seen.
    /// </summary>
    protected List<Cricketer> Squad => IsOwn ? StaticGameData.Instance.GetUserGlobalCricketersData() : StaticGameData.Instance.GetOpponentGlobalCricketersData();

    public void FilterPlayers(int mode)
    {
        filter = (eCricketerFilterMode)mode;
        ShowSquad();
    }

    public void OnContinueBtnClick()
    {
        if (!IsReady || MainContoller.pInstance.IsFading)
            return;
        // The first broken rule is shown and the screen stays. With a keeper but only 4 bowlers
        // and all-rounders together, it is the one about bowlers.
        if (ElevenRules.CheckForSquadArrangement(_xiPlayersView.Eleven) is { } complaint)
        {
            _Message.Show(I2Utility.GetTermValue(complaint));
            return;
        }
        if (_xiPlayersView.isDirty)
            Coming.Saved(IsOwn).Save(_xiPlayersView.Eleven);
        GoOn();
    }

    /// <summary>The eleven may play.</summary>
    protected abstract void GoOn();

    /// <summary>
    /// Where the player has no choice, the default eleven is shown fixed: its rows take no press,
    /// so it doesn't turn dirty and isn't saved over a stored one.
    /// </summary>
    protected virtual void ShowEleven() =>
        _xiPlayersView.UpdateView(MayPick ? Coming.Saved(IsOwn).Load(Squad) : CricketersDataHelper.GetDefaultPlayingXIFromAllCricketers(Squad), isFixed: !MayPick);

    // One that may not play isn't kept.
    protected override void Keep()
    {
        if (_xiPlayersView.isDirty && ElevenRules.CheckForSquadArrangement(_xiPlayersView.Eleven) == null)
            Coming.Saved(IsOwn).Save(_xiPlayersView.Eleven);
    }

    protected override void Created()
    {
        base.Created();
        _xiPlayersView.Changed.Add(ShowSquad);
        _xiPlayersView.Refused.Add(player => _Message.Show(I2Utility.Format("KEY_XI_ALREADY_ADDED", player._Name)));
    }

    protected override void Fill()
    {
        if (ComingMatch.Of(ProfileManager.Instance.mCurrGameMode) is not { } coming)
        {
            mUiHome.OnClickHome();
            return;
        }
        // Set before the rest, since MayPick, ShowEleven and the redraw that follows read it.
        Coming = coming;
        var team = Coming.Team(IsOwn);
        _TeamFlag.Source = FileManager.Instance.GetTeamLogoTexturesLocalResources(team._FlagId);
        _ScreenTitle.Text = $"{team._CountryShortName} XI";
        _Hint.Term = MayPick ? "KEY_XI_HINT" : "KEY_XI_THEIR_CHOICE";
        _Message.Hide();
        // Reset before ShowEleven, which makes the column raise Changed and so draws the squad
        // with this filter.
        filter = eCricketerFilterMode.All;
        _Filters.SetWithoutTelling((int)filter);
        ShowEleven();
    }

    private void ShowSquad()
    {
        var column = _xiPlayersView;
        _Squad.Show(Filtered(), (PlayerManagementWidget row, Cricketer player) =>
            row.UpdateView(column.PlaceOf(player), player, MayPick ? () => column.InsertPlayer(player) : null, player == column.Waiting));
        _TeamBattingRating.Text = column.Eleven.Sum(static player => player._BaseBattingPower).InFigures();
        _TeamBowlingRating.Text = column.Eleven.Sum(static player => player._BaseBowlingPower).InFigures();
    }

    private IEnumerable<Cricketer> Filtered() => filter switch
    {
        eCricketerFilterMode.Batsman => Best(Cricketer.Mode.BATSMAN, CricketersDataHelper.BattingRank),
        eCricketerFilterMode.Bowler => Best(Cricketer.Mode.BOWLER, static player => player._BaseBowlingPower),
        eCricketerFilterMode.WicketKeeper => Best(Cricketer.Mode.WICKET_KEEPER, CricketersDataHelper.BattingRank),
        eCricketerFilterMode.AllRounder => Best(Cricketer.Mode.ALL_ROUNDER, CricketersDataHelper.BattingRank),
        _ => Squad,
    };

    /// <summary>
    /// Only the exact trade counts here, so the bowlers' filter leaves out all-rounders, though
    /// ElevenRules counts them among the bowlers.
    /// </summary>
    private IEnumerable<Cricketer> Best(Cricketer.Mode trade, Func<Cricketer, int> power) =>
        Squad.Where(player => player._PlayingMode == trade).OrderByDescending(power);
}
