/*
 * Draws the state it is handed, and leaves the choice of prize and the claim itself to its caller.
 * SetInfo fills the week's tiles and remembers today's; the ready, missed and wait methods then
 * pick the buttons through Offer. For the wheel, ShowSpinWheel stores the result, StartSpin turns
 * to it and SpinWheelStopped reveals it. SetInfo must come before ShowClaimed, and ShowSpinWheel
 * before StartSpin, because the later calls read what the earlier ones left in today and prize.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The popup of the daily reward: the week's seven days, and the wheel. <see cref="CoreDailyReward"/> says what it shows.</summary>
public sealed class UiDailyReward : UiDialog
{
    private const float SpinSeconds = 4;
    private const float FullTurns = 5;
    private const float SectorDegrees = 360f / DailyRewardData.Sectors;

    public Label _weekText = null!;
    public Rows _dayTiles = null!;
    public SceneObject _rewardPanel = null!;
    public SceneObject _claimButton = null!;
    public SceneObject _doubleRewardClaimButton = null!;
    public SceneObject _claimMissButton = null!;
    public SceneObject _resetDayButton = null!;
    public Countdown _timer = null!;
    public Label _note = null!;

    public SceneObject _spinWheelPanel = null!;
    public Panel _spinWheel = null!;
    public Picture[] _spinWheelTiles = [];
    public Button _spinButton = null!;
    public SceneObject _claimButtonSpinWheel = null!;
    public Picture _rewardImage = null!;
    public Label _tournamentUnlockedInfo = null!;

    private UiDailyRewardDayTile today = null!;
    /// <summary>
    /// Settled before the wheel turns. Sector is the index, from 0, into the sectors given to
    /// ShowSpinWheel, and the spin only plays it out.
    /// </summary>
    private (int Sector, string Picture, string Words) prize;

    public bool HasSpun { get; private set; }

    /// <summary>Where the reward flies from.</summary>
    public SceneObject PrizeIcon => HasSpun ? _rewardImage.Object : today._rewardIcon.Object;

    public void SetInfo(KeyValueData[] week, int currentDay, EDailyRewardStatus status)
    {
        // Day 10 gives week index 1 and day index 2: the text says week 2, and the tiles are
        // numbered from 10 - 2 = 8 up to 14.
        var (weekIndex, dayIndex) = Math.DivRem(currentDay - 1, DailyRewardSaveData.DaysAWeek);
        _weekText.Text = I2Utility.Format("KEY_DAILYREWARD_WEEK", weekIndex + 1);
        var tiles = _dayTiles.Show(week.Index(), (UiDailyRewardDayTile tile, (int Index, KeyValueData Item) day) =>
        {
            tile.SetInfo(currentDay - dayIndex + day.Index, day.Item);
            // Days before today count as claimed. Today is neither active nor claimed while the
            // wait runs, and both active and missed after a missed day.
            tile.SetAsActivedDay(day.Index == dayIndex && status != EDailyRewardStatus.InProgress, day.Index < dayIndex, day.Index == dayIndex && status == EDailyRewardStatus.Missed);
        });
        // The week must reach as far as today, or there is no tile to take here.
        today = tiles[dayIndex];
    }

    /// <summary>
    /// A null in the list matches no button, so the double reward stays hidden.
    /// </summary>
    public void ShowReadyToClaimUI(bool showDoubleRewardButton) => Offer("KEY_DAILYREWARD_NOTE", _claimButton, showDoubleRewardButton ? _doubleRewardClaimButton : null);

    public void ShowMissedDayUI() => Offer("KEY_DAILYREWARD_MISSED_NOTE", _claimMissButton, _resetDayButton);

    public void ShowWaitUI(Func<TimeSpan> timeLeft, Action whenOver)
    {
        Offer("KEY_DAILYREWARD_NOTE", _timer.Object);
        _timer.Follow(timeLeft, whenOver);
    }

    public void ShowClaimed()
    {
        today.SetAsActivedDay(false, claimStatus: true, false);
        _claimButtonSpinWheel.IsActive = false;
        // The popup stays visible but takes no more presses, so one reward can't be claimed twice
        // from here.
        _CanvasGroup!.IsInteractable = false;
    }

    /// <param name="ticketsInstead">What the player gets because he has that tournament already.</param>
    public void ShowSpinWheel(TournamentType[] sectors, int stop, int? ticketsInstead)
    {
        var products = TournamentEconomyHandler.Instance.TournamentProductInfoDict;
        // The tiles must stand in the order of the sectors, since the stop is counted in that
        // order.
        foreach (var (tile, tournament) in _spinWheelTiles.Zip(sectors))
            tile.Source = products[tournament].TrophyPicture;
        var won = products[sectors[stop]];
        prize = ticketsInstead is { } tickets
            ? (stop, SpriteManager.GetSprite(RewardTypeEnum.eTournamentTickets)!, I2Utility.Format("KEY_DAILYREWARD_REWARD_ALREADY_UNLOCKED", won.TournamentName, tickets))
            : (stop, won.TrophyPicture, I2Utility.Format("KEY_DAILYREWARD_REWARD_UNLOCKED", won.TournamentName));
        (_rewardPanel.IsActive, _spinWheelPanel.IsActive) = (false, true);
    }

    public void StartSpin(Action stopped)
    {
        // A second press would start another tween on the same wheel.
        _spinButton.IsInteractable = false;
        // Sector 3 of 8 ends at 5 * 360 + 3 * 45 = 1935 degrees. The easing below starts and ends
        // at zero speed, so the wheel comes to rest there without a jerk.
        var finalAngle = FullTurns * 360 + prize.Sector * SectorDegrees;
        Tween.Start(_spinWheel.Object, SpinSeconds, turned => _spinWheel.Angle = finalAngle * turned, Clocks.Screen)
            .Ease(static t => t * t * t * (t * (6 * t - 15) + 10))
            .Then(() =>
            {
                // Goes first, so that the callback already finds HasSpun set and PrizeIcon
                // pointing at the revealed picture.
                SpinWheelStopped();
                stopped();
            });
    }

    private void SpinWheelStopped()
    {
        HasSpun = true;
        (_rewardImage.Source, _tournamentUnlockedInfo.Text) = (prize.Picture, prize.Words);
        (_spinButton.Object.IsActive, _claimButtonSpinWheel.IsActive) = (false, true);
        Tween.Start(_rewardImage.Object, 0.25f, grown => _rewardImage.Scale = new Vector2(grown), Clocks.Screen).Ease(Ease.OutBack);
    }

    private void Offer(string note, params SceneObject?[] offered)
    {
        _note.Term = note;
        // Goes through all the choices, so whatever an earlier state offered is switched off
        // without being named.
        foreach (var choice in (SceneObject[])[_claimButton, _doubleRewardClaimButton, _claimMissButton, _resetDayButton, _timer.Object])
            choice.IsActive = offered.Contains(choice);
    }
}
