/*
 * Checks the batting preset editor and the data behind it: default shots, the guided tour, premium
 * locks, leaving without saving, and what remains when a subscription is absent; a last test walks
 * the help popup by keyboard. Tests open the editor through SettingPopup, act on the popup or
 * press keys, and then read BattingPresets, the player or the rows. A shot is looked up by
 * ShotSlot, whose Choices lists the shots offered for it. SaveNewBattingModeFtue(1) marks the tour
 * as done where it would get in the way.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Engine;
using Game.Home;

namespace Game.Tests.Home;

public sealed class PresetTests
{
    /// <summary>
    /// The slot used wherever a test needs a premium shot. Its Choices must contain at least one,
    /// or the lookups below find nothing and fail.
    /// </summary>
    private static readonly ShotSlot MidOn = new(FootType.FRONT, ShotType.PUSH, 5);

    [Fact]
    public void Every_usual_shot_is_listed_and_free()
    {
        // The pattern rejects two things at once: a default index that Find cannot resolve in its
        // slot, and one that resolves to a premium shot.
        using var hub = new Hub();
        foreach (var preset in new[] { 0, BattingPresets.StarsPreset })
            Assert.All(ShotSlot.All, slot => Assert.True(slot.Find(BattingPresets.GetDefaultShotData(preset)[slot]) is { IsPremium: false }));
    }

    [Fact]
    public void The_tour_takes_one_Enter_and_leaves_the_editor_to_him_with_all_shots_as_they_are()
    {
        using var hub = new Hub();
        // Without this key the tour counts as not yet taken, so opening the editor starts it.
        Game.Data.Stores.PlayerPrefsPlus.DeleteKey("KEY_NEW_BATTING_FTUE_COMPLETE");
        var editor = Open(hub);
        // Escape is pressed before the spotlight appears, and the editor must survive it: the tour
        // still has to come up afterwards.
        hub.Press(Key.Escape);
        hub.Until(() => hub.World.Scenes.FindFirst<Spotlight>() != null);
        hub.World.Tick(5);
        // The first Enter ends the tour and must go no further, so the editor is still on top and
        // accepts input. Only the second Enter reaches the editor and closes it.
        hub.Press(Key.Enter);
        hub.World.Tick(30);
        Assert.Equal((false, true, true), (Spotlight.IsShown, editor.IsOnTop, editor.btnCopyPreset.AcceptsInput));
        hub.Press(Key.Enter);
        hub.Until(() => !editor.IsAlive);
        Assert.Equal((1, "1"), (hub.Player.IsNewBattingFtueCompleted(), hub.Player.mUserProfile!._ProfilData.GetAttrib("FTUE_NEW_BATTING_MODE")));
        Assert.All([0, BattingPresets.StarsPreset], preset =>
            Assert.All(ShotSlot.All, slot => Assert.Equal(BattingPresets.GetDefaultShotData(preset)[slot], new PresetShelf().Shots(forStar: preset != 0)[slot])));
    }

    [Fact]
    public void A_premium_shot_opens_the_offer_and_leaving_asks_first_and_stores_nothing()
    {
        using var hub = new Hub();
        var editor = Open(hub);
        // Revision serves as the witness for storing: if it is the same at the end, neither the
        // refused save nor the leaving wrote anything.
        var revision = BattingPresets.Revision;
        editor.OnDirectionSelected(MidOn.Region);
        editor._FrontFoot._Pager.JumpTo(MidOn.Choices().FindIndex(shot => shot.IsPremium));
        // Saving with a premium shot chosen brings up the offer instead of storing. The first
        // Escape then returns to the editor, and the second one asks before the choice is dropped.
        editor.SaveData();
        hub.Await<Game.Economy.SubscribePopup>();
        Assert.True(hub.Reads($"{MidOn.Choices().Find(static shot => shot.IsPremium)!.ShotName} (Preset 1, Mid-on) is for members"));
        hub.Press(Key.Escape);
        hub.Await<BattingPresetSelectionPopup>();

        hub.Press(Key.Escape);
        Assert.True(hub.Reads("Leave without saving?"));
        ((UiDialog)hub.Top!).ButtonClick(UiDialog.BTN_YES);
        hub.Until(() => !editor.IsAlive);
        Assert.Equal(revision, BattingPresets.Revision);
    }

    /// <summary>
    /// Buying 8000 unlocks the third row and buying 8002 leaves it locked. The editor is opened
    /// before the purchase, so the lock has to change in a popup that is already showing.
    /// </summary>
    [Theory]
    [InlineData(8002, true)]
    [InlineData(8000, false)]
    public void Only_a_membership_that_has_the_presets_unlocks_them_in_the_open_editor(int bought, bool staysLocked)
    {
        using var shopper = new Economy.Shopper();
        shopper.Player.SaveNewBattingModeFtue(1);
        SettingPopup.ShowBattingPresetsPopup();
        var editor = shopper.Await<BattingPresetSelectionPopup>();
        shopper.Subscribe(bought);
        shopper.Settle();
        Assert.Equal(staysLocked, editor.PresetRows[2]._ChoiceLock!.IsActive);
    }

    [Fact]
    public void What_is_premium_goes_with_the_subscription_and_not_with_the_server()
    {
        using var hub = new Hub();
        var presets = BattingPresets.Load();
        presets.AddPremiumPresets();
        (presets.currentPreset, presets.ravloCurrPresetIndex) = (4, 2);
        // Puts a premium shot into preset 0, which is itself free, so that the test covers single
        // shots as well as whole presets.
        presets.GetShotData(0)[MidOn] = MidOn.Choices().Find(shot => shot.IsPremium)!.ShotIndex;
        presets.Save();

        // Offline, the stored premium choices are kept and no row is locked, as the subscription
        // cannot be judged then.
        hub.Player.isGameOffline = true;
        Assert.Equal(4, BattingPresets.Load().currentPreset);
        hub.Player.SaveNewBattingModeFtue(1);
        SettingPopup.ShowBattingPresetsPopup();
        var editor = hub.Await<BattingPresetSelectionPopup>();
        Assert.DoesNotContain(editor.PresetRows, static row => row._ChoiceLock!.IsActive);
        editor.Hide();
        hub.Player.isGameOffline = false;
        // Back online without a subscription, Load itself brings the data down to what is free:
        // both current indexes go from 4 and 2 to 0, one ravlo preset remains, and the premium
        // shot gives way to the default of its slot.
        var lapsed = BattingPresets.Load();
        Assert.Equal((0, 0, 1), (lapsed.currentPreset, lapsed.ravloCurrPresetIndex, lapsed.ravloPresets.Count));
        Assert.Equal(BattingPresets.GetDefaultShotData(0)[MidOn], lapsed.GetShotData(0)[MidOn]);
    }

    [Fact]
    public void The_keys_alone_reach_every_page_of_the_help()
    {
        using var hub = new Hub();
        UiScreenManager.pInstance!.ShowPopup("PfHelpPopup", null, aCanDissmissFromOutSide: true);
        var help = hub.Await<UiHelpPopup>();
        var seen = new HashSet<(int, int)>();
        // Ends as soon as eleven different pairs of section and page were seen. The bound of 300
        // presses turns an unreachable page into a failed count instead of an endless loop.
        for (var press = 0; press < 300 && seen.Count < 11; press++)
        {
            hub.Press(Key.Tab);
            // Of what the focus meets, each section's tab is pressed when its turn has come, and its pages are turned.
            var section = Array.FindIndex(help.helpContentPanels, pager => pager.IsActive);
            // One section must be active at each step: FindIndex gives -1 otherwise, and this
            // access throws.
            var shown = help.helpContentPanels[section];
            seen.Add((section, shown.Page));
            if (hub.World.Ui.Focused == shown)
                hub.Press(Key.Right);
            else if (!shown.CanTurn(1) && hub.World.Ui.Focused == help.Object.GetComponentInChildren<Framework.Ui.Choices>()!.Toggles.ElementAtOrDefault(section + 1))
                hub.Press(Key.Enter);
        }
        Assert.Equal(11, seen.Count);
    }

    /// <summary>
    /// Asks for the editor and waits until it has come up, so that callers get a popup they can act
    /// on at once.
    /// </summary>
    private static BattingPresetSelectionPopup Open(Hub hub)
    {
        SettingPopup.ShowBattingPresetsPopup();
        return hub.Await<BattingPresetSelectionPopup>();
    }
}
