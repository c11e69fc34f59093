using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;

namespace Game.Hud;

/// <summary>The page of the pause on which the player says how much of the innings is to play itself.</summary>
public sealed class AutoPlayChoices : Component
{
    /// <summary>In a shorter match five overs are the whole innings, which costs more.</summary>
    private const int LeastOversForFive = 10;

    public Label _Info = null!;
    public Panel _SeasonModePanel = null!;
    public Panel _QMTMModePanel = null!;
    public Panel _FiveOverSimulation = null!;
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
        Select(1);
        _QMTMModePanel.Object.IsActive = match.pGameMode.IsQuickMatch();
        _SeasonModePanel.Object.IsActive = !match.pGameMode.IsQuickMatch();
        _FiveOverSimulation.Object.IsActive = length >= LeastOversForFive * CurrentOver.BallsInOver;
        foreach (var price in _Prices)
            price.Show(SpriteManager.GetSprite(RewardTypeEnum.ePremium)!, AutoPlay.GemsForAutoplay);
        foreach (var control in Object.GetComponentsInChildren<Control>())
            control.IsInteractable = !isBallUnderWay && MaxOversForSimulation > 0;
        if (isBallUnderWay)
            _Info.Term = "KEY_AUTO_PLAY_BALL_IN_PLAY";
    }

    private void Select(int overs)
    {
        OversSelectedForSimulation = Math.Min(Math.Max(1, overs), MaxOversForSimulation);
        _CustomOversForSimulation.Text = OversSelectedForSimulation.ToString(CultureInfo.InvariantCulture);
        _OversText.Text = OversSelectedForSimulation == 1 ? "OVER" : "OVERS";
    }
}
