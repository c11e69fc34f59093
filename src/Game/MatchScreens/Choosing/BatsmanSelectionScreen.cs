/*
 * Lets the player choose batsmen in one of two ways, told apart by whether pair is set. Before the
 * innings has begun, taps toggle two openers in an OpeningPair; later a single index names who
 * comes in. The base class drives it: SetInfo prepares the choice and shows the rows, a tap goes
 * through Pick and then Fill for the rows, and Apply writes the choice into the batting lineup
 * before the match is told.
 */
using Framework.Ui;
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>Picks the openers before the first ball, and after a wicket who comes in.</summary>
public class BatsmanSelectionScreen : PlayerChoiceScreen
{
    public Label _Hint = null!;

    /// <summary>None once a ball has been bowled.</summary>
    private OpeningPair? pair;
    private int incoming;

    /// <summary>
    /// After a wicket this is true from the start, because SetInfo has already put the next in
    /// order into incoming.
    /// </summary>
    protected override bool IsComplete => pair?.IsComplete ?? true;

    protected override bool GoesOnWithBack => false;

    private BattingLineup Side => GamePlay.mBattingLineup;

    protected override void SetInfo()
    {
        // Extras are tested too, since an innings that has them but no counted ball has already
        // begun.
        pair = Score is { mBall: 0, mExtra: 0 } ? new OpeningPair() : null;
        incoming = Side.GetNextBatsmanIndex();
        _Heading.Show(GamePlay.mBattingTeam, Score);
        _Hint.Term = pair != null ? "KEY_CHOOSE_OPENERS" : "KEY_CHOOSE_NEXT_BATSMAN";
        ShowRows(Side._ListBatsMan.Length);
    }

    protected override void Pick(int row)
    {
        pair?.Pick(row);
        incoming = row;
    }

    protected override void Fill(PlayerChoiceRow row, int index)
    {
        var batsman = Side._ListBatsMan[index];
        var cricketer = batsman.mAssignedCricketer;
        // While openers are chosen nobody counts as in; later those at the crease are marked but
        // can't be picked.
        var isIn = pair == null && Words.IsNotOut(batsman);
        // A free end is null and so equals no index.
        var isChosen = pair == null ? index == incoming : index == pair.Striker || index == pair.Partner;
        // A man out without facing a ball shows 0 and 0, not dashes.
        var hasFigures = batsman.mBall > 0 || batsman.mIsOut;
        row.Show(
            [
                Words.RoleIcon(cricketer),
                cricketer._Name + (index == pair?.Striker ? "*" : ""),
                batsman.mIsOut ? batsman.mOutStatus : isIn ? BatsMan.NotOut : "",
                hasFigures ? $"{batsman.mRun}" : Words.Nothing,
                hasFigures ? $"{batsman.mBall}" : Words.Nothing,
                $"{cricketer._BaseBattingPower}",
                $" {cricketer._BattingHand} {I2Utility.GetTermValue("KEY_HAND")}",
            ],
            isChosen || isIn,
            canBePicked: !batsman.mIsOut && !isIn);
    }

    protected override void Apply()
    {
        if (Mode.DriftsCamera)
        {
            Engine._TimeLineManager.ForceSkipAnimation();
            Engine._TimeLineManager.SetCamera();
        }
        if (pair != null)
            pair.Apply(Side);
        else
            Side.ChangeBattingOrder(Side.GetNextBatsmanIndex(), incoming);
        GamePlay.SetBatsmanIdentity();
    }

    protected override void TellTheMatch() => ((IAwaitsScreens)GamePlay).BatsmanSelectionOver();
}
