/*
 * Shows the bowling step that the controller is in and passes the player's choice of delivery back
 * to it. BallDeliveryDataFill must come first: it binds the controller, fills the buttons and
 * shows the step. From then on AfterTick compares the controller's step with the one shown, calls
 * Show when they differ, and moves the needles. Show also notes the time in stepCame, by which the
 * input code recognises a click that comes too soon.
 */
using System.Numerics;
using Framework.Ui;
using Game.App.Screens;
using static Game.Engine.BowlingUIController;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>What the player sees of the bowling controls: the part for the step that he is in, and nothing between balls.</summary>
public sealed partial class BowlingPanel : Component
{
    private const float ListLeavesFor = 0.5f;

    /// <summary>Long enough to see where the needle has stopped.</summary>
    private const float MeterLeavesFor = 0.3f;

    private static readonly Vector2 Aside = new(120, 0);

    public Panel SideChangePanel = null!;
    public Toggle OverTheWicketBtn = null!;
    public Toggle RoundTheWicketBtn = null!;
    public Panel deliveryTypeHolder = null!;
    public UiTemplate _DeliveryButton = null!;
    public Button _ButtonLengths = null!;

    /// <summary>The chosen delivery, and what to do next.</summary>
    public Panel _StepPanel = null!;
    public Picture BallTypeImg = null!;
    public Label BallTypeTxt = null!;
    public Label _StepText = null!;

    /// <summary>
    /// A button's place here is also the index of its delivery, which the number keys and
    /// OnClickBallType rely on.
    /// </summary>
    private readonly List<DeliveryInfo> totalBallTypeBtns = [];
    private BowlingUIController? controls;
    /// <summary>
    /// The step last drawn, which can lag behind the controller's until the next AfterTick.
    /// </summary>
    private UserControlState shown;

    /// <summary>When the player began to see the step that he is in.</summary>
    private double stepCame;

    /// <summary>A ball is due: offers this bowler's deliveries.</summary>
    internal void BallDeliveryDataFill(BowlingUIController owner, Cricketer bowler, BowlingSideType side)
    {
        controls = owner;
        // IsLeftArm reads the controller, so that is assigned first. For a left-armer the sides
        // swap: eSideOvertheWicket gives true != true, so the round toggle is lit.
        var isOver = (side == BowlingSideType.eSideOvertheWicket) != IsLeftArm;
        OverTheWicketBtn.SetWithoutTelling(isOver);
        RoundTheWicketBtn.SetWithoutTelling(!isOver);
        var deliveries = bowler.bOWLING_DELIVERY_TYPEs;
        // Buttons are kept from bowler to bowler: after one with five deliveries, one with three
        // reuses the first three and the other two are hidden.
        while (totalBallTypeBtns.Count < deliveries.Count)
            AddButton(totalBallTypeBtns.Count);
        for (var index = 0; index < totalBallTypeBtns.Count; index++)
        {
            totalBallTypeBtns[index].Object.IsActive = index < deliveries.Count;
            if (index < deliveries.Count)
                totalBallTypeBtns[index].SetDeliveryType(deliveries[index], bowler._BowlingHand, owner.StrikersHand);
            totalBallTypeBtns[index].Light(index == owner.SuggestedDelivery);
        }
        // Called directly, because AfterTick would skip a step equal to the one already shown.
        Show(owner.Step);
    }

    public Button ButtonOf(int delivery) => totalBallTypeBtns[delivery]._Button;

    protected override void AfterTick()
    {
        if (controls == null)
            return;
        if (shown != controls.Step)
            Show(controls.Step);
        MoveNeedles(controls);
    }

    private void AddButton(int index)
    {
        var info = _DeliveryButton.Create<DeliveryInfo>(deliveryTypeHolder.Object);
        info._Key.Text = $"{index + 1}";
        info._Button.Clicked!.Add(() =>
        {
            // A key may have picked it while the focus was on another.
            World.Current.Ui.SetFocus(info._Button);
            // The controller is looked up at the click, so a kept button serves whichever one was
            // bound last.
            controls!.OnClickBallType(index);
        });
        totalBallTypeBtns.Add(info);
    }

    /// <summary>
    /// The step is stored before anything else, since IsChosen below reads it.
    /// </summary>
    private void Show(UserControlState step)
    {
        (shown, stepCame) = (step, Clocks.Screen.Now);
        SideChangePanel.Object.IsActive = step == UserControlState.eDeliverySelection;
        Show(deliveryTypeHolder, step == UserControlState.eDeliverySelection, Aside, ListLeavesFor);
        // The dial makes room for the speed bar.
        Show(SwingSpinPanel, step == UserControlState.eSpinOrSwing, -Aside, MeterLeavesFor);
        Show(SpeedPanel, step == UserControlState.eSpeed, Aside, MeterLeavesFor);
        _StepPanel.Object.IsActive = IsChosen;
        _ButtonLengths.Object.IsActive = IsChosen && controls!.MayHideLengths;
        if (!IsChosen)
            return;
        DeliveryInfo.ShowIcon(BallTypeImg, controls!.pCurrentSelectedBallType);
        // Copied from the button, so SetDeliveryType must have filled that one already.
        BallTypeTxt.Text = totalBallTypeBtns[controls.mCurrentBowlingDeliveryTypeIndex].deliveryNameTxt.Text;
        _StepText.Term = step switch
        {
            UserControlState.ePitchMarker => "KEY_BOWLING_AIM",
            UserControlState.eSpinOrSwing => "KEY_BOWLING_DIAL",
            _ => "KEY_BOWLING_SPEED",
        };
        // OnClickBallType lays out the meters before it changes the step, so the zones read here
        // belong to the chosen delivery.
        LayOutDial(controls);
        LayOutSpeedBar(controls);
    }

    /// <summary>
    /// A part passed here needs an Entrance component, or hiding it fails.
    /// </summary>
    private static void Show(Panel part, bool isWanted, Vector2 leavesTo, float seconds)
    {
        if (!isWanted)
        {
            part.GetComponent<Entrance>()!.Leave(leavesTo, seconds);
            return;
        }
        // One that is still leaving comes anew.
        part.Object.IsActive = false;
        part.Object.IsActive = true;
    }

    private bool IsChosen => shown is not (UserControlState.eNone or UserControlState.eDeliverySelection);
}
