/*
 * Writes the state of the match into the score bar and moves its parts as the match goes on. Fill
 * sets up the panels and the team and then calls ScoreUpdate, which rewrites the figures from a
 * score card; Hear turns match events into changes of the bowler's panels, the sliding part and
 * the badges. Before a ball GetReadyForBall writes again what may have changed meanwhile. Without
 * the Match feature ScoreUpdate, Fill and Hear return at once.
 */
using Framework.Ui;
using Game.Match;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

/// <summary>The bar along the foot of the picture: the score, the two batsmen, what is needed, the bowler and his over.</summary>
public sealed class ScoreBar : HudPart
{
    public Picture _TeamBadge = null!;
    public Label _TextTeamName = null!;
    public Label _TextTeamScore = null!;
    public Label _TextTeamOver = null!;

    public Label _TextStrikerBatsmanName = null!;
    public Label _TextStrikerScore = null!;
    public Panel _NonStrikerPanel = null!;
    public Label _TextNonStrikerBatsmanNam = null!;
    public Label _TextNonStrikerScore = null!;

    public Label _TextTargetScore = null!;
    public Label LRequired = null!;
    public Panel _RunRatePanel = null!;
    public Label _TextCurrRunRate = null!;
    public Label _TextReqRunRate = null!;

    public Panel _powerPlayImg = null!;
    public Panel _FreeHitBadge = null!;
    public BowlerLine _Bowler = null!;
    public NextOverCard _NextOver = null!;
    public UICurrentOverInfo _CurrentOverInfo = null!;

    /// <summary>Takes the whole bar away; the other one all but the score.</summary>
    public SlideAway _Slide = null!;
    public SlideAway _BottomPanel = null!;

    private bool InMatch => Hud.Mode.Has(HudFeatures.Match);

    public void ScoreUpdate(ScoreCard card)
    {
        if (!InMatch)
            return;
        // The struct works out a text each time it is read, so nothing is kept from one update to
        // the next.
        var texts = new ScoreTexts(card, GamePlay.pCurrMatchData);
        _TextTeamScore.Text = texts.Total;
        _TextTeamOver.Text = card.mScore.Overs;
        _TextStrikerBatsmanName.Text = texts.StrikersName;
        _TextStrikerScore.Text = texts.StrikersScore;
        _TextNonStrikerBatsmanNam.Text = texts.PartnersName;
        _TextNonStrikerScore.Text = texts.PartnersScore;
        _TextTargetScore.Object.IsActive = texts.HasTarget;
        _TextTargetScore.Text = texts.Target;
        _TextCurrRunRate.Text = texts.CurrentRateText;
        _TextReqRunRate.Text = texts.RequiredRateText;
        _Bowler.UpdateBowlerData(card.mBowlingLineup.GetCurrBowler());
        // Without an over there is nothing to draw, and the strip stays as it was; otherwise the
        // last over of the list is the current one.
        if (card.mScore.mOverDataList is not [.., var over])
            return;
        if (Hud.Mode.Has(HudFeatures.Race))
            _CurrentOverInfo.UpdateCurrentOverInfoPVP(over);
        else
            _CurrentOverInfo.UpdateCurrentOverInfo(over);
    }

    /// <summary>Writes all of it from the match as it stands.</summary>
    internal void Fill()
    {
        if (!InMatch)
            return;
        var isStars = Hud.Mode.Has(HudFeatures.StarsInnings);
        _NonStrikerPanel.Object.IsActive = !isStars;
        _RunRatePanel.Object.IsActive = !isStars && !Hud.Mode.Has(HudFeatures.Race);
        LRequired.Object.IsActive = isStars;
        var team = GamePlay.pBattingTeam;
        // A team without a short name goes by its display name.
        _TextTeamName.Term = team._CountryShortName.Length > 0 ? team._CountryShortName : team._DisplayName;
        TeamBadge.Show(team._FlagId, _TeamBadge);
        // Empties the strip first, since ScoreUpdate leaves it alone while the innings has no
        // over.
        _CurrentOverInfo.OnFirstBallOfOverReceiver(0);
        ScoreUpdate(GamePlay.pScoreCardData);
    }

    internal void Hear(Event happened)
    {
        if (!InMatch)
            return;
        // A case whose feature is off doesn't match, so the event then changes nothing.
        switch (happened)
        {
            case Event.BOWLER_READYTO_BOWL:
                GetReadyForBall();
                break;
            case Event.BOWLER_RUNNING when Hud.Mode.Has(HudFeatures.SlidingBar):
                _BottomPanel.Move(isIn: false);
                break;
            case Event.BOWLER_RELEASE_BALL when Hud.Mode.Has(HudFeatures.BowlersFigures):
                _Bowler.ShowDelivery();
                break;
            case Event.GAME_IN_ACTION_REPLY_OVER:
                _Bowler.ShowBowler();
                break;
            case Event.POWER_PLAY_ON or Event.POWER_PLAY_OFF:
                SetPowerPlay(happened == Event.POWER_PLAY_ON);
                break;
        }
    }

    // New batsmen and bowlers are chosen on other screens, so nothing that it showed before need still be true.
    private void GetReadyForBall()
    {
        var card = GamePlay.pScoreCardData;
        ScoreUpdate(card);
        _Bowler.ShowBowler();
        _BottomPanel.Move(isIn: true);
        SetPowerPlay(Engine.powerPlayOn);
        _FreeHitBadge.Object.IsActive = Engine.freeHitOn;
        // ScoreUpdate has just drawn the last over. If the current one is complete, the strip is
        // emptied for the next; done earlier, the drawing would fill it again.
        if (!card.mScore.GetCurrentOver().IsComplete)
            return;
        _CurrentOverInfo.OnFirstBallOfOverReceiver(card.GetCurrentOverCount());
        if (Hud.Mode.Has(HudFeatures.StarsInnings))
            _NextOver.Show(card.mBowlingLineup.GetAssignedCricketerForCurrBowler());
    }

    /// <summary>
    /// The event or the engine gives the state, but a mode without the badge keeps it hidden.
    /// </summary>
    private void SetPowerPlay(bool state) => _powerPlayImg.Object.IsActive = state && Hud.Mode.Has(HudFeatures.PowerPlayBadge);
}
