/*
 * Runs the reward popups as one coroutine. Resume starts Run, which takes first the open match and
 * then the open milestone from the pending rewards. Each stage is a nested task that Step waits
 * for, while Answer and Sync turn callbacks into waits. Claim is the path that the match and
 * milestone popups share: press, pay, sync with the server, then let the icons fly. The static
 * Running holds the chain under way, so that a second owner doesn't start another beside it.
 */
using Game.Backend;
using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Presentation.Sound;
using Game.Services;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Career;

/// <summary>
/// Hands out what a season match has won, one popup after the other: the match's reward, a new level, the bonus token,
/// the challenges, the milestone, the gold pass. It begins at whichever step is still open.
/// </summary>
public sealed class SeasonRewardChain(Component owner, SeasonModeData season, RewardHost host)
{
    private const float CollectSeconds = 1.2f;
    private const float FanPointSeconds = 2;
    private const string BonusReport = "Double_Token";

    /// <summary>The fixture screen and the live tile may both hear of the same reward.</summary>
    private static readonly PerWorld<(Component Owner, RunningTask Task)?> Running = new();

    private readonly PendingRewards pending = new(season);

    /// <summary>
    /// A chain whose owner is gone doesn't count, even if its task never ended, so it can't block
    /// the next one.
    /// </summary>
    public static bool IsRunning => Running.Value is { Owner.IsAlive: true, Task.IsDone: false };

    public void Resume()
    {
        if (!IsRunning && !ProfileManager.Instance.isGameOffline)
            Running.Value = (owner, owner.StartTask(Run()));
    }

    /// <summary>Waits for a callback, which may also come at once.</summary>
    private static Wait Answer(Action<Action> ask)
    {
        // The flag is set even when the callback comes inside ask itself, before the wait exists,
        // so that answer isn't lost.
        var isAnswered = false;
        ask(() => isAnswered = true);
        return Wait.For(() => isAnswered);
    }

    private static Wait Sync(Action<bool> ended) => Answer(done => SyncPoint.Instance.ShowSyncPopup(isBooked =>
    {
        // The result is stored before the wait is released, because the caller reads it as soon as
        // it goes on.
        ended(isBooked);
        done();
    }, aForceRetry: true));

    private Wait Step(IEnumerator<Wait> step) => Wait.For(owner.StartTask(step));

    private IEnumerator<Wait> Run()
    {
        if (pending.Match is { } match)
        {
            if (match.isMatchWon)
                yield return Step(CelebrateWin(match));
            if (match.isAnyNewChallengeCompleted)
                yield return Step(ShowChallenges(match));
            // ShowChallenges clears the match too, but a match without a newly completed challenge
            // doesn't pass through there. A lost one without any goes straight to this line.
            pending.Match = null;
        }
        if (pending.Milestone is { } milestone)
            yield return Step(CollectMilestone(milestone));
    }

    private IEnumerator<Wait> CelebrateWin(PlayoffMatchRewardUIData match)
    {
        // Null or empty rewards skip only this popup; the level and the bonus token still get
        // their turn.
        if (match.lstMatchRewards is { Count: > 0 } rewards)
        {
            var asked = new AskedPopup<SeasonModeRewardPopup>("SeasonMatchRewardPopup");
            asked.Popup.CloneRewardBlock(rewards);
            yield return Step(Claim(asked, () => pending.PayMatch(match)));
            // Hidden only now, because the flight at the end of Claim starts from the icons of
            // this popup.
            asked.Popup.HideImmediately();
        }
        if (UiHome.Current is { } home && home.ShowLevelUpPopup())
            yield return Wait.For(() => !home.pIsLevelUpInProgress);
        if (pending.Bonus is > 0 and var tokens)
            yield return Step(OfferBonus(tokens));
    }

    /// <summary>Pays at the first press. When the server doesn't confirm that, further presses only ask it again.</summary>
    private IEnumerator<Wait> Claim<T>(AskedPopup<T> asked, Action pay, Func<Wait>? flourish = null)
        where T : ClaimPopup
    {
        var (popup, isPaid, isBooked) = (asked.Popup, false, false);
        // Both are read before anything is paid, so the event below names the fixture as it stood
        // when the popup opened.
        var (rewards, fixture) = (popup.GetRewards(), new SeasonRun(season).NextFixture);
        // If the first sync fails, isPaid is true and isBooked false: the button opens again, and
        // the second round skips pay but plays the flourish and syncs once more.
        while (!isBooked)
        {
            popup._ClaimButton.IsInteractable = true;
            yield return Step(asked.ConfirmedOnline());
            // Locked while this round pays and syncs; only a failed sync unlocks it.
            popup._ClaimButton.IsInteractable = false;
            if (flourish != null)
                yield return flourish();
            if (!isPaid)
                pay();
            (isPaid, isBooked) = (true, true);
            // Cricketer cards alone, or no rewards, need no sync and stay booked by the assignment
            // above. Any other kind lets the server's answer overwrite isBooked.
            if (rewards.Exists(static reward => reward.iRewardType != eCricketerCard))
                yield return Sync(answer => isBooked = answer);
        }
        // Sends at most one event, since Find stops at the first fan point reward with a count
        // above 0.
        if (rewards.Find(static reward => reward is { iRewardType: eFanPoint, iRewardCnt: > 0 }) is { } fans)
            AnalyticsEvent.EarnFanPoints(isSeason: true, fixture, season.IsTimeBase ? "Live_Play-Off" : "Series", fans.iRewardCnt);
        yield return Answer(landed => RewardFlight.Play(popup.Blocks.Select(static block => block.Flight), landed));
    }

    /// <summary>
    /// Declining leaves both flags false and just closes the popup. The tokens are paid only after
    /// a watched ad, and they fly only when the sync has confirmed them.
    /// </summary>
    private IEnumerator<Wait> OfferBonus(int tokens)
    {
        var asked = new AskedPopup<BonusTokenPopup>("BonusTokenPopup") { TakesBackKey = true };
        var (popup, isWatched, isBooked) = (asked.Popup, false, false);
        popup.SetData(tokens);
        yield return asked.Answer();
        if (asked.IsConfirmed)
        {
            popup.SetClaimBtnDisableState();
            if (InternetReachabilityVerifier.IsVerified)
                yield return Answer(ended => WatchAdToClaimBonus(answer => isWatched = answer, ended));
            else
                Notices.NoInternet();
            // Reached without internet or without a completed ad. The popup lapses and waits for
            // one more answer, which only closes it, whatever it is.
            if (!isWatched)
            {
                popup.Lapse();
                yield return asked.Answer();
            }
        }
        if (isWatched)
        {
            pending.PayBonus(tokens);
            AnalyticsEvent.AdWatchedEvent(BonusReport, 0, 0);
            // Asks the server once, without the loop of Claim; without a confirmation only the
            // flight is left out.
            yield return Sync(answer => isBooked = answer);
        }
        if (isBooked)
            yield return Answer(landed => RewardFlight.Play([RewardFlight.Of(ePlayoffToken, popup.imgBonusToken.Object, tokens)], landed));
        popup.HideImmediately();
    }

    private void WatchAdToClaimBonus(Action<bool> watched, Action ended)
    {
        AnalyticsEvent.ADClicksEvent(BonusReport);
        RewardedAd.Watch(owner, AdsManager.AdsPlacementName.DoubleToken_PlayOff, answer =>
        {
            // Order matters: OfferBonus reads the stored answer as soon as ended releases its
            // wait.
            watched(answer);
            ended();
        });
    }

    private IEnumerator<Wait> ShowChallenges(PlayoffMatchRewardUIData match)
    {
        var asked = new AskedPopup<PlayoffChallengeRewardPopup>("PlayoffChallengesRewardPopup");
        // A won match lies behind the player, a lost one is still to be won: for match index 3 the
        // second argument is 4 after a win and 3 after a defeat.
        asked.Popup.SetData(match, season.PointsLeft(season.MilestoneOf(match.matchIndex), match.matchIndex + (match.isMatchWon ? 1 : 0)));
        yield return Step(asked.ConfirmedOnline());
        // Done with at the first confirmed press; what follows only concerns the bar.
        pending.Match = null;
        // A press while the bar still fills takes it to its goal at once, and a second press
        // closes the popup. Once the bar is full, one press is enough.
        if (asked.Popup._Track.IsFilling)
        {
            asked.Popup._Track.Finish();
            yield return Step(asked.ConfirmedOnline());
        }
        asked.Popup.HideImmediately();
    }

    private IEnumerator<Wait> CollectMilestone(PlayoffMilestoneRewardUIData milestone)
    {
        // With nothing left to collect, the milestone is settled without a popup, with no rewards
        // and no XP.
        if (milestone.GetReamainingRewardsCount() < 1)
        {
            pending.PayMilestone(milestone, [], tournamentXp: 0);
            host.Redraw?.Invoke();
            yield break;
        }
        var asked = new AskedPopup<PlayoffMilestoneRewardPopup>("PlayoffMilestoneRewardPopup");
        var popup = asked.Popup;
        popup.SetData(milestone);
        var rewards = popup.GetRewards();
        // Claim plays the beat after the press and before the payment, and repeats it if the sync
        // has to be asked again.
        yield return Step(Claim(asked, () => pending.PayMilestone(milestone, rewards, popup.RXpVal), () => popup.Beat(static _ => true, CollectSeconds)));
        var hasFanPoints = rewards.Exists(static reward => reward.iRewardType == eFanPoint);
        if (hasFanPoints)
        {
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FAN_POINTS_COLLECTION, false, 1);
            // Fan points get a second, longer beat of their own, so the popup has to stay open
            // until it is over.
            yield return popup.Beat(static reward => reward.iRewardType == eFanPoint, FanPointSeconds);
        }
        popup.HideImmediately();
        rewards.ForEach(reward => FireTournamentSetRewardEvent(reward, milestone));
        // Comes after the payment, so the screen behind is redrawn with the new progress before
        // the gold pass popup may cover it.
        host.Redraw?.Invoke();
        if (hasFanPoints)
            yield return Answer(closed => InGameStoreManager.pInstance.ShowGoldPassPopup(closed, host.GoldPass));
    }

    private void FireTournamentSetRewardEvent(PvpSingleReward reward, PlayoffMilestoneRewardUIData milestone)
    {
        var name = StaticGameData.Instance.GetStoreProductName(reward.iRewardType);
        AnalyticsEvent.TournamentSetRewardEvent(
            new SeasonRun(season).NextFixture, name, name, reward.iRewardCnt, Count(eGrind), Count(ePremium), Count(eXp), Count(ePlayoffToken),
            milestone.achievedMilestoneNo, milestone.earnedCPPoints, milestone.userCPPoints);
        AnalyticsEvent.FBEarnIngameCurrencyEvent(name, reward.iRewardCnt, "PlayOffSetReward");

        // Puts the reward's count under its own kind and 0 under the others: 5 of eXp are reported
        // as 0, 0, 5, 0.
        int Count(RewardTypeEnum kind) => reward.iRewardType == kind ? reward.iRewardCnt : 0;
    }
}
