/*
 * Checks how dialogs are closed and answered, in a world with nothing but a screen manager.
 * Answers are written down in a shared list, so a test can tell a dialog that merely closed from
 * one whose answer was carried out. Ask puts the same two-way question each time, which lets the
 * tests see whether it is the same dialog or a new one.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Content;
using Game.App.Screens;
using Game.App.Texts;
using Game.Launch;

namespace Game.Tests.Screens;

public class DialogTests
{
    /// <summary>
    /// The world has to come before the manager's scene object; field initializers run in the order
    /// in which they are written.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 1);
    private readonly UiScreenManager manager = new SceneObject("screens").AddComponent<UiScreenManager>();
    private readonly List<string> done = [];

    [Theory]
    [InlineData(BackKey.Closes, "")]
    [InlineData(BackKey.PressesFirst, "stay")]
    [InlineData(BackKey.PressesSecond, "leave")]
    [InlineData(BackKey.IsRefused, null)]
    public void The_back_key_does_what_it_is_told(BackKey backKey, string? deed)
    {
        var dialog = Ask(backKey);
        world.Tick(30);
        world.Input.Press(Key.Escape);
        world.Input.Release(Key.Escape);
        world.Tick(30);
        // Null stands for a refused key, so the dialog stays; an empty deed means that it closes
        // and no answer is carried out.
        Assert.Equal(deed == null, dialog.IsAlive);
        Assert.Equal(deed ?? "", string.Join(' ', done));
    }

    [Fact]
    public void A_question_closes_before_its_answer_is_carried_out_and_is_asked_only_once()
    {
        var dialog = Ask();
        Assert.Same(dialog, Ask());
        // The button is found from its label, as it sits on the label's object or above it.
        dialog._TextButton[1].Object.GetComponentInParents<Button>()!.Clicked!.Raise();
        Assert.Equal(["leave"], done);
        Assert.False(dialog.IsAlive);
        Assert.NotSame(dialog, Ask());
    }

    [Fact]
    public void Closing_all_of_them_leaves_none_that_could_still_be_answered()
    {
        var before = Ask();
        world.Tick(2);
        // One dialog has stood for two ticks and the other was made this instant; both must go.
        var justNow = Dialogs.Tell("Gone", "He has left.")!;
        manager.CloseDialogs();
        Assert.False(before.IsAlive || justNow.IsAlive);
    }

    [Fact]
    public void What_is_missing_has_its_picture_and_amount_and_as_many_buttons_as_there_are_ways_on()
    {
        var notice = (NotCurrencyPopup)Dialogs.SayMissing("Short", "#amount# gems", SetRewardType.PREMIUMCURRENCY, 12)!;
        // The placeholder is replaced by the 12 that is passed in.
        Assert.Equal(("12 gems", true, false), (notice._TextBody!.Text, notice._ImageGem.IsActive, notice._ImageCoin.IsActive));
        Assert.Equal([true, false], notice._TextButton.Select(static label => label.Object.Parent!.IsActive));

        var connection = (NotCurrencyPopup)Dialogs.AskToRetry(() => done.Add("again"), () => done.Add("home"))!;
        Assert.Equal([I2Utility.GetTermValue("KEY_HOME"), I2Utility.GetTermValue("KEY_RETRY")], connection._TextButton.Select(static label => label.Text));
        // Cancel carries out the first action given, which is to try again, although its label
        // stands second.
        connection.ButtonClick(UiDialog.BTN_CANCEL);
        Assert.Equal(["again"], done);
    }

    private UiDialog Ask(BackKey backKey = BackKey.Closes) =>
        Dialogs.Ask("Leave?", "You can come back.", ("Stay", () => done.Add("stay")), ("Leave", () => done.Add("leave")), backKey: backKey)!;
}
