using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Modes;

namespace Game.Hud;

/// <summary>The page of the pause on which the player says how much of the innings is to play itself.</summary>
public sealed class AutoPlayChoices : Component
{
    /// <summary>In a shorter match five overs are the whole innings, which costs more.</summary>
    private const int LeastOversForFive = 10;

    /// <summary>One over has a button of its own.</summary>
    private const int FirstWithoutButton = 2;

    private static readonly int[] SeasonLengths = [1, 3, 5, 10];

    public Label _Info = null!;
    public Panel _SeasonModePanel = null!;
    public Panel _QMTMModePanel = null!;

    /// <summary>One for each of the lengths, and the whole innings.</summary>
    public Panel[] _SeasonOffers = [];
    public Panel _FiveOverSimulation = null!;
    public Panel _InningsSimulation = null!;
    public Panel _CustomSimulation = null!;
    public PriceButton[] _Prices = [];
    public InputField _CustomOversForSimulation = null!;
    public Label _OversText = null!;

    /// <summary>The over that has begun counts as a whole one.</summary>
    public int MaxOversForSimulation { get; private set; }

    public int OversSelectedForSimulation { get; private set; }

    public void UpdateCustomOvers(int _Val) => Select(OversSelectedForSimulation + _Val);

    public void OnEditDoneCheckForMaxOvers(string typed) => Select(int.TryParse(typed, NumberStyles.None, CultureInfo.InvariantCulture, out var overs) ? overs : 1);

    internal void Offer(GamePlayBase match, bool isBallUnderWay)
    {
        var (length, bowled) = (match.pCurrMatchData._BallsToPlay, match.mScoreCard.mScore.mBall);
        MaxOversForSimulation = (length - bowled + bowled % CurrentOver.BallsInOver) / CurrentOver.BallsInOver;
        Select(FirstWithoutButton);
        _QMTMModePanel.Object.IsActive = match.pGameMode.IsQuickMatch();
        _SeasonModePanel.Object.IsActive = !match.pGameMode.IsQuickMatch();
        ShowOffers(isLong: length >= LeastOversForFive * CurrentOver.BallsInOver);
        var playerBowls = match.pCurrMatchData._currentGamePlayMode == GamePlayMode.BOWLING;
        _Info.Text = $"{I2Utility.GetTermValue(playerBowls ? "KEY_AUTO_PLAY_BOWLS" : "KEY_AUTO_PLAY_BATS")} {PriceOf(match)}";
        foreach (var price in _Prices)
            price.Show(SpriteManager.GetSprite(RewardTypeEnum.ePremium)!, AutoPlay.GemsForAutoplay);
        foreach (var control in Object.GetComponentsInChildren<Control>())
            control.IsInteractable = !isBallUnderWay && MaxOversForSimulation > 0;
        if (isBallUnderWay)
            _Info.Term = "KEY_AUTO_PLAY_BALL_IN_PLAY";
    }

    /// <summary>What it takes from the match, beside what the player pays now.</summary>
    private static string PriceOf(GamePlayBase match)
    {
        if (match is not GamePlayQuickPlayMode quick)
            return I2Utility.GetTermValue("KEY_AUTO_PLAY_SEASON_INFO");
        if (quick.IsAutoplayed || quick.RewardIf(isWon: true, isAutoplayed: false) == default)
            return "";
        var defeat = Tickets(isWon: false, true);
        return I2Utility.Format(
            defeat < 0 ? "KEY_AUTO_PLAY_QUICK_COSTS" : "KEY_AUTO_PLAY_QUICK_INFO",
            Tickets(isWon: true, true), Tickets(isWon: true, false), Math.Abs(defeat), Tickets(isWon: false, false));

        int Tickets(bool isWon, bool isAutoplayed) => quick.RewardIf(isWon, isAutoplayed).Tickets;
    }

    /// <summary>Towards the end several lengths are the same few balls: each stretch is offered once, at its lowest price.</summary>
    private void ShowOffers(bool isLong)
    {
        var left = Math.Max(1, MaxOversForSimulation);
        var isInningsApart = left > FirstWithoutButton;
        for (var index = 0; index < _SeasonOffers.Length; index++)
            _SeasonOffers[index].Object.IsActive = index < SeasonLengths.Length ? SeasonLengths[index] <= left : isInningsApart && !SeasonLengths.Contains(left);
        _FiveOverSimulation.Object.IsActive = isLong && left >= 5;
        _InningsSimulation.Object.IsActive = isInningsApart && !(isLong && left == 5);
        _CustomSimulation.Object.IsActive = left > 1;
    }

    private void Select(int overs)
    {
        OversSelectedForSimulation = Math.Min(Math.Max(1, overs), MaxOversForSimulation);
        _CustomOversForSimulation.Text = OversSelectedForSimulation.ToString(CultureInfo.InvariantCulture);
        _OversText.Text = I2Utility.Format("KEY_AUTO_PLAY_OVERS", OversSelectedForSimulation);
    }
}
