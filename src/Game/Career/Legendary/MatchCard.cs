/*
 * Draws one match of the story on the timeline and starts or resumes it. Refresh works out the
 * state from the player's progress and the saved match, and OnPlay acts on the state last shown,
 * so Refresh must follow any change to either. Play then looks up the saved match afresh and
 * resumes it, asks about another unfinished one, or charges energy for a new start. Both ways into
 * the match end in LoadGamebyEnergy, which sets the current match before it switches the scene.
 */
using Framework.Ui;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Career;

/// <summary>A match of the story: who, where, what is needed and what it pays. Its button starts it.</summary>
public sealed class MatchCard : TimelineCard
{
    /// <summary>
    /// Taken from the saved match's own constant, so the figure on the card and the energy that
    /// Play consumes stay the same.
    /// </summary>
    private const int mEnergyNeed = SavedLegendMatch.Energy;
    private const float PayingSeconds = 0.3f;

    public Picture _Photo = null!;
    public Picture _TeamBadge = null!;
    public Picture _OppoTeamBadge = null!;
    public Label _TextTeamName = null!;
    public Label _TextOppoTeamName = null!;
    public Label _MatchName = null!;
    public Label _MatchLocation = null!;
    public Label _TargetValue = null!;
    public Label _RewardsValue = null!;
    public Label _EnergyRequired = null!;
    public SceneObject _Energy = null!;
    public SceneObject _EffectPlay = null!;
    public SceneObject _Won = null!;

    public enum State
    {
        Play,
        Replay,
        Continue,
        Locked,
        NeedsLevel,
    }

    /// <summary>
    /// Written only by Refresh. Until that has run it reads Play, the enum's first value.
    /// </summary>
    public State Shown { get; private set; }

    private LegendaryPlace Place => Details.Place;

    private LegendaryModeMatchData Match => Place.Match;

    /// <summary>Set n asks for the XP of level n.</summary>
    private int Level => Place.Set + 1;

    public override void Refresh()
    {
        var isWon = Player.CheckReplayMatch(Place.Index);
        Shown = FindState(isWon);
        var (look, key) = Shown switch
        {
            State.Play => ("press", "KEY_PLAY"),
            State.Replay => ("quiet", "KEY_REPLAY"),
            State.Continue => ("press", "KEY_CONTINUE"),
            State.NeedsLevel => ("story-locked", "KEY_NEEDS_PLAYER"),
            _ => ("story-locked", "KEY_LOCKED"),
        };
        // Only a match that waits for a level gets the number added, so the first match of set
        // index 2 names level 3.
        ShowButton(look, I2Utility.GetTermValue(key) + (Shown == State.NeedsLevel ? $" {I2Utility.GetTermValue("KEY_LVL")} {Level}" : ""));
        (_Won.IsActive, _Lock.IsActive) = (isWon, Shown is State.Locked or State.NeedsLevel);
        (_Energy.IsActive, _EffectPlay.IsActive) = (Shown is State.Play or State.Replay && !Player.HasUnlimitedEnergy, Shown is State.Play or State.Continue);
        // A match already won pays a percentage: 200 coins at 25 percent make 200 × 25 / 100 = 50.
        // Multiplying first keeps a whole-number division from dropping the percentage to 0.
        _RewardsValue.Text = (Match._RewardGrindCurrency * (isWon ? StaticGameData.Instance.pGlobalDataInstance._PRofGrindCurrency_Replay : 100) / 100).InFigures();
    }

    public void OnPlay()
    {
        if (Shown == State.NeedsLevel)
        {
            Refuse(I2Utility.GetTermValue("KEY_NOT_ENOUGH_LEVEL_POPUP_TITLE"), I2Utility.Format("KEY_NOT_ENOUGH_LEVEL_FOR_LEGENDARY_POPUP_INFO", Level));
        }
        else if (Shown == State.Locked)
        {
            RefuseLocked();
        }
        else if (!Timeline.IsLeaving)
        {
            AnalyticsEvent.MainMenuNavigationEvent("Play");
            Play();
        }
    }

    public void OnMatchInfo() => MatchInfoPopup.Open(
        Details, I2Utility.GetTermValue(Match._MatchName), Match._Description, $"{_TextTeamName.Text} v {_TextOppoTeamName.Text}, {_MatchName.Text}, {Details.Date}");

    protected override void Fill()
    {
        ShowTeam(Match._PlayerTeamId, _TextTeamName, _TeamBadge);
        ShowTeam(Match._OpponentTeamId, _TextOppoTeamName, _OppoTeamBadge);
        (_Photo.Source, _MatchName.Term, _MatchLocation.Term) = (Details.Picture, Match._MatchNameShort, Match._StadiumLocationDisplay);
        (_TargetValue.Text, _EnergyRequired.Text) = (Match.TargetText, $"{mEnergyNeed}");
    }

    private static void ShowTeam(int id, Label name, Picture badge)
    {
        // A team id missing from the table fails on the next line.
        var team = StaticGameData.Instance.GetTeamInfo(id, GameMode.LEGEND)!;
        name.Term = team._DisplayName;
        ResourceManager.Instance.SetSprite("atlas_teamlogo", "atlas_teamlogo", team._FlagId, badge);
    }

    private State FindState(bool isWon)
    {
        var front = Player.LastUnlockedPlace;
        // Tested before progress, so that an unfinished replay of an old match offers to continue
        // too.
        if (SavedLegendMatch.Find() == Place)
            return State.Continue;
        // Everything up to the front is open. The front itself is Play until it is won; whatever
        // lies before it is Replay.
        if (!Place.IsAfter(front))
            return Place == front && !isWon ? State.Play : State.Replay;
        // Past the front, only the first item of the very next set can ask for a level, and only
        // once the front's set is complete. With the front in set 1, that is item 0 of set 2; all
        // else is locked.
        return Place == new LegendaryPlace(front.Set + 1, 0) && Player.IsSetCompleted(front.Set) ? State.NeedsLevel : State.Locked;
    }

    private void Play()
    {
        // Looked up again, because the saved match may have changed since the card was last
        // refreshed.
        var saved = SavedLegendMatch.Find();
        if (saved == Place)
        {
            // Its energy was taken when it was first started, so it is neither charged nor delayed
            // again.
            Load(payingSeconds: 0);
        }
        else if (saved is { } other)
        {
            new UnfinishedMatch(other, Timeline).Ask();
        }
        else if (EnergyOffer.Require(EnergyOffer.ToPlay))
        {
            // Saved in the tick in which it is paid for: should the game end before the first ball, it waits here.
            Player.ConsumeEnergy(mEnergyNeed);
            Player.resetReviveCount();
            SavedLegendMatch.Save(Place.Key, []);
            Load(PayingSeconds);
        }
    }

    /// <summary>It comes even when a tab has meanwhile taken the timeline away: the player has paid for it.</summary>
    private void Load(float payingSeconds) => UiHome.Current!.StartTask(LoadGamebyEnergy(payingSeconds));

    private IEnumerator<Wait> LoadGamebyEnergy(float seconds)
    {
        // Done before the wait, since OnPlay ignores presses while the timeline is leaving and the
        // energy must not be charged twice.
        Timeline.Leave();
        SavedLegendMatch.NoteTarget(Place);
        Player.SetIndex(Place.Set, Place.Item);
        if (seconds > 0)
            yield return Wait.Seconds(seconds, Clocks.Screen);
        (Player.mCurrGameMode, Player.mCurrPlayingMatchData) = (GameMode.LEGEND, Match);
        // The mode and match data set above must be in place before the scene is switched.
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }
}
