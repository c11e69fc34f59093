/*
 * Fills the screen shown before an event match: a summary in words, the opponent's strengths and
 * target, four of his best cards and the offer of a video for gems. SetInfo does all of it from
 * the match data, then reports the start and, in the tutorial, points at the target. The video
 * choice lives in the player preferences, so it carries over to later matches; IsVideoChosen
 * combines it with whether there is an offer at all.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Cards;
using Game.Services;

namespace Game.Events;

/// <summary>Tells before a match of an event what the other side has made, where, and with whom. A video before it brings gems.</summary>
public sealed class OpponentInningPopup : UiDialog
{
    private const string VideoKey = "LAST_WATCH_AD_STATUS_EVENT_MODE";
    private const int BestOfAKind = 2;

    public Picture _ImageEvent = null!;
    public Picture _ImageOppoFlag = null!;
    public Label _TextOppoTeamName = null!;
    public Label _TextBatStrength = null!;
    public Label _TextBallStrength = null!;
    public Label _Target = null!;
    public Rows _ParentCricketerCard = null!;
    public Panel _VideoOffer = null!;
    public Toggle _Video = null!;
    public Label _GetGemsTextInfo = null!;
    public Picture _GemIconImg = null!;

    /// <summary>He wants to watch it. The choice stands until he changes it.</summary>
    public bool IsVideoChosen => _VideoOffer.Object.IsActive && _Video.IsOn;

    private static int Gems => StaticGameData.Instance.pGlobalDataInstance._RewardAmountAfterWatchAdEvent;

    /// <summary>
    /// Both teams must already be set in the match; a missing one fails here rather than leaving a
    /// half-filled popup.
    /// </summary>
    public void SetInfo(EventData played, EventModeMatchData match)
    {
        var (own, other) = (match.GetUserTeamInfo()!, match.GetOppoTeamInfo()!);
        var overs = match._BallsToPlay / CurrentOver.BallsInOver;
        SetBodyText(Summary(match, own, other));
        // Only the part of the scene name before the first underscore names the picture, so scenes
        // that differ after it share one.
        _ImageEvent.Source = "pictures/grounds/" + match._StadiumSceneName.Split('_')[0];
        _ImageOppoFlag.Source = "pictures/teams/" + other._FlagId;
        _TextOppoTeamName.Text = other._DisplayName;
        _TextBatStrength.Text = other.GetBattingStrength().InFigures();
        _TextBallStrength.Text = other.GetBowlingStrength().InFigures();
        _Target.Text = I2Utility.Format("KEY_EVENT_TARGET", match._TargetScore, overs);
        _ParentCricketerCard.Show(Best(other).Select(CardOf), static (UiCricketerCard view, CricketerCard card) =>
        {
            view.SetInfo(card);
            view.SetInTeamTag(false);

            // A card of the same man may be the player's own; how tired that is concerns nobody here.
            view._Stamina.IsActive = view._ImageLowStaminaTag.IsActive = false;
            view._ButtonCard.IsInteractable = false;
        });
        // There is no offer during the tutorial match, without a video to show, or once the daily
        // cap of this placement is reached. The stored choice is left alone in these cases, and
        // IsVideoChosen is false because the panel is inactive.
        _VideoOffer.Object.IsActive = !EventTutorial.IsMatchDue && RewardedAd.CanBeOffered && !DailyCaps.IsReached(nameof(AdsManager.AdsPlacementName.PrematchGemsEvents));
        _Video.IsOn = PlayerPrefsPlus.GetBool(VideoKey, defaultValue: true);
        _GetGemsTextInfo.Text = I2Utility.Format("KEY_EVENT_GEMS_FOR_VIDEO", Gems);
        // Has to follow the two lines that set the offer and the toggle, as IsVideoChosen reads
        // both.
        EventReports.MatchStarts(played, match, IsVideoChosen);
        if (EventTutorial.IsMatchDue)
            Spotlight.Show(_Target, I2Utility.GetTermValue("KEY_FTUE_OPPONENT_SCREEN"));
    }

    public void OnClickCheckBox(bool isOn) => PlayerPrefsPlus.SetBool(VideoKey, isOn);

    /// <summary>The video didn't come: the next press starts the match without it.</summary>
    public void ForgetVideo() => _Video.IsOn = false;

    private static string Summary(EventModeMatchData match, TeamDataContainer own, TeamDataContainer other)
    {
        var tables = StaticGameData.Instance;
        // Runs needed per over, held to the highest rate in the table so that a steep chase still
        // falls within it. With six balls to an over, 45 runs from 30 balls give 9. The lower
        // bound of 1 keeps a match without balls from dividing by zero.
        var rate = Math.Min(match._TargetScore * CurrentOver.BallsInOver / Math.Max(1, match._BallsToPlay), tables.mList_RunRateMatchSummary.Max(static row => row.RunRate));
        // A ground without summary rows gets an empty one, so the sentence is still put together.
        var ground = tables.GetDynamicMatchSummaryList(match._StadiumSceneName).FirstOrDefault() ?? new();
        return I2Utility.Format(
            "KEY_EVENT_SUMMARY", own._DisplayName, other._DisplayName, I2Utility.GetTermValue(ground._Adjective),
            I2Utility.GetTermValue(ground._Location), I2Utility.GetTermValue(ground._Weather), I2Utility.GetTermValue(tables.GetRunRateMAtchSummary(rate)));
    }

    // The two best batsmen, then the two best bowlers among the others.
    private static IEnumerable<Cricketer> Best(TeamDataContainer team)
    {
        // Fixed as a list because it is both returned and excluded from the bowlers. Somebody who
        // leads in both is thus shown once: if A and B bat best and A, C and D bowl best, the
        // cards are A, B, C, D.
        var batsmen = team.GetCricketerList().OrderByDescending(static player => player._BaseBattingPower).Take(BestOfAKind).ToList();
        return batsmen.Concat(team.GetCricketerList().Except(batsmen).OrderByDescending(static player => player._BaseBowlingPower).Take(BestOfAKind));
    }

    /// <summary>
    /// Takes the card that the profile has for this man, or a fresh one with the same id when it
    /// has none.
    /// </summary>
    private static CricketerCard CardOf(Cricketer player) => ProfileManager.Instance.GetCrickterCardInfo(player._CricketerId) ?? new CricketerCard(player._CricketerId);
}
