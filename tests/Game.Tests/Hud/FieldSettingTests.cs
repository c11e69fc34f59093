/*
 * Checks the setting of the field on two levels. The rules of FieldPlan are tried on the default
 * fields without a match; the other tests go through AtTheControls, where keys, clicks and drags
 * change the field stored in the profile and the fielders on the ground have to follow. Current
 * reads that stored choice, and AssertFieldStands compares it with where the fielders are. Place
 * turns the short names used in the tests into the map's indices.
 */
using System.Numerics;
using Framework.Input;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Fielding;
using Game.Hud;
using Game.Match;
using static Game.Hud.FieldPlan.Verdict;

namespace Game.Tests.Hud;

public class FieldSettingTests
{
    private static readonly FieldingPresetDataHolder Map = FieldingPresetDataHolder.Read();

    /// <summary>
    /// Looked up again at each use, so after a key or a click it gives the field chosen now, not
    /// the one the test began with.
    /// </summary>
    private static ManualFieldingDataForSingleBtn Current =>
        ProfileManager.Instance.GetManualFieldingData()._ManualFieldingDataForBtn[ProfileManager.Instance.GetCurrentManualFieldingIndex()];

    [Fact]
    public void The_fields_that_a_player_begins_with_are_legal_and_leave_gaps()
    {
        foreach (var (number, setting) in Defaults().Index())
        {
            // Fields 0 to 4 are judged by the rules for ordinary overs, those from 5 on by the
            // rules of the power play.
            var plan = new FieldPlan(Map, setting, isPowerPlay: number >= 5);
            // Nine is a side without its bowler and wicketkeeper; Distinct makes two fielders on
            // one place fail.
            Assert.Equal(9, plan.Places.Distinct().Count());
            Assert.True(plan.Outside <= plan.MostOutside && plan.BehindSquareLeg <= FieldPlan.MostBehindSquareLeg, setting._Name);
            // InRange includes both ends. The upper bounds lie below the size of the map's lists,
            // so neither list may hold every place of its ring.
            Assert.InRange(setting._EmptyRectTransformPosForCircleInner.Count, 3, Map._List_Inner_Mid.Count - 3);
            Assert.InRange(setting._OuterName.Count, 6, Map._List_Outer.Count - 1);
        }
    }

    /// <summary>
    /// In field 0 point may not go to deep point but third man may: he already stands outside, so
    /// the number there does not grow. The last row repeats the allowed move to leg slip and adds a
    /// second man behind square leg, who is refused.
    /// </summary>
    [Theory]
    [InlineData(0, "POINT", "DEEP_POINT", TooManyOutside)]
    [InlineData(0, "THIRD_MAN", "DEEP_POINT", Moved)]
    [InlineData(5, "POINT", "DEEP_POINT", TooManyOutside)]
    [InlineData(0, "POINT", "COVER", NoRoom)]
    [InlineData(4, "MID_WICKET", "LEG_SLIP", Moved)]
    [InlineData(4, "MID_WICKET SQUARE_LEG", "LEG_SLIP LEG_GULLY", TooManyBehindSquareLeg)]
    public void A_move_that_the_umpire_refuses_changes_nothing(int field, string from, string to, FieldPlan.Verdict verdict)
    {
        var plan = new FieldPlan(Map, Defaults()[field], isPowerPlay: field >= 5);
        // Names are paired by position: "MID_WICKET SQUARE_LEG" and "LEG_SLIP LEG_GULLY" become
        // two moves, mid-wicket to leg slip, then square leg to leg gully.
        var moves = from.Split(' ').Select(Place).Zip(to.Split(' ').Select(Place)).ToArray();
        // ToArray carries out all the moves in order on the same plan before the last verdict is
        // taken, so earlier moves count towards it.
        Assert.Equal(verdict, moves.Select(move => plan.Move(move.First, move.Second)).ToArray()[^1]);
        // A refused fielder must still be at his old place; one who moved must have left it.
        Assert.Equal(verdict != Moved, plan.Places.Contains(moves[^1].First));
    }

    [Fact]
    public void In_the_power_play_the_keys_go_round_its_fields_and_the_fielders_follow()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        Assert.Equal("Fielding6", Current._Name);
        player.Press(Key.Q);
        Assert.Equal("Deep leg side", player.Hud._FieldChange._FieldPresetName.Text);
        AssertFieldStands(player);

        // Once the delivery is picked it is too late.
        player.Press(Key.Digit1, Key.E, Key.F);
        // Q went back from Fielding6, the first of the power play, round to Fielding10. Neither E
        // nor F may change that, and F may open no screen over the HUD.
        Assert.Equal("Fielding10", Current._Name);
        Assert.Same(player.Hud, player.Top);
    }

    [Fact]
    public void After_the_power_play_a_field_for_any_over_stands_again_until_the_player_chooses_another()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        player.Press(Key.E);
        // Twelve balls are two overs, enough to leave the power play of this five-over match. The
        // field chosen with E then gives way to Fielding2.
        player.Enter(". . . . . . . . . . . .");
        Assert.Equal("Fielding2", Current._Name);
        AssertFieldStands(player);
        // Two steps back from Fielding2 go past the first field and round to the last, which must
        // then outlast a ball.
        player.Press(Key.Q, Key.Q);
        player.Enter(".");
        Assert.Equal("Fielding10", Current._Name);
    }

    [Fact]
    public void Who_has_unlocked_no_field_for_the_power_play_has_the_first()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        ProfileManager.Instance.mCurrGameMode = GameMode.SEASON;
        // Level 99 is meant to be out of the player's reach, so no power-play field is unlocked.
        // Apply has to fall back on Fielding6, and E finds nothing to step to.
        StaticGameData.Instance.mList_FieldPresetDataPowerPlay.ForEach(static field => field.presetUnLockAtLvl = 99);

        player.Hud._FieldChange.Fields.Apply();
        player.Press(Key.E);

        Assert.Equal("Fielding6", Current._Name);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_field_stays_for_a_free_hit_unless_the_batsmen_have_crossed(int runs, bool mayChange)
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        // The no-ball is set up by hand, status first and then the release, so that the runs
        // entered next are scored off it.
        player.Game.Engine.CEI_setNoBallStatus(true);
        player.Hud.GamePlayEventReceiver(GamePlayEventBroadcasting.Event.BOWLER_RELEASE_BALL);
        // A single makes the batsmen cross, which opens the field for change; without a run the
        // button stays shut.
        player.Enter(runs == 0 ? "." : "1");
        Assert.Equal((true, mayChange), (player.Game.Engine.freeHitOn, player.Hud._FieldChange._FieldChangeBtn.AcceptsInput));
        // A wide does not use up the free hit, so it and the rule for the button both carry over.
        // The ordinary ball after it ends both.
        player.Enter("wide");
        Assert.Equal((true, mayChange), (player.Game.Engine.freeHitOn, player.Hud._FieldChange._FieldChangeBtn.AcceptsInput));
        player.Enter(".");
        Assert.Equal((false, true), (player.Game.Engine.freeHitOn, player.Hud._FieldChange._FieldChangeBtn.AcceptsInput));
    }

    [Fact]
    public void The_computers_field_stays_for_a_free_hit_too()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var fields = new List<Vector3[]>();
        for (var ball = 0; ball < 8; ball++)
        {
            // One no-ball brings the free hit and the seven wides keep it alive, so the computer's
            // field must be the same after all eight.
            player.Enter(ball == 0 ? "noball" : "wide");
            // The positions are copied into a new array; a kept reference would show later changes
            // in the earlier entries and make them all look equal.
            fields.Add([.. GamePlayData.Instance._GamePlayParams._FieldPresets_QMT._FielderPositions]);
        }
        Assert.All(fields, field => Assert.Equal(fields[0], field));
    }

    /// <summary>
    /// The answers are clicked in turn after Escape. "Yes" leaves without saving; "No" goes back to
    /// the screen, where the field is either reset or saved.
    /// </summary>
    [Theory]
    [InlineData(false, "Yes")]
    [InlineData(false, "No", "Reset", "Use this field")]
    [InlineData(true, "No", "Save and close", "Save")]
    public void A_fielder_dragged_near_a_place_stands_there_once_the_field_is_saved(bool isKept, params string[] answers)
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        player.Click(player.Hud._FieldChange._FieldChangeBtn);
        player.Settle();
        var screen = Assert.IsType<FieldingSelectionPopUp>(player.Top);
        // The first drag is refused with a dialog, and Escape closes it. The second is allowed,
        // and it ends 40 and 25 beside the place to show that the fielder snaps to it.
        player.Drag(At("POINT"), At("DEEP_POINT"));
        Assert.Contains("power play", Assert.IsType<UiDialog>(player.Top)._TextBody!.Text);
        player.Press(Key.Escape);
        player.Settle();
        player.Drag(At("THIRD_MAN"), At("DEEP_COVER") + new Vector2(40, 25));
        player.Press(Key.Escape);
        Array.ForEach(answers, player.Click);

        Assert.Same(player.Hud, player.Top);
        Assert.Equal((isKept, !isKept), (Current._PlayerPosIndex.Contains(Place("DEEP_COVER")), Current._PlayerPosIndex.Contains(Place("THIRD_MAN"))));
        Assert.Equal(isKept, PlayerPrefsPlus.HasKey("MANUAL_FIELDING_DATA_V3"));
        AssertFieldStands(player);

        Vector2 At(string place) => screen._Map.Spots[Place(place)].Control.ScreenPosition;
    }

    private static void AssertFieldStands(AtTheControls player)
    {
        // Twenty seconds give the fielders time to walk to their places.
        player.Game.World.Tick(20 * Framework.World.TicksPerSecond);
        // Places are stored for a right-hander. For a left-hander x changes its sign, so a place
        // at x = 30 is looked for at x = -30.
        var offSide = new Vector3(player.Game.Engine.isBatsmanLefty ? -1 : 1, 1, 1);
        foreach (var place in Current._RectTransformPosForPlayers)
            Assert.Contains(player.Game.Engine.coreFieldingScriptRef.fielders, fielder => Vector3.Distance(fielder.Transform.Position, place.OnGround * offSide) < 2);
    }

    /// <summary>
    /// First throws for a name that the map lacks, so a misspelt place fails the test at once.
    /// </summary>
    private static int Place(string name) => Map._List_IgnorList.Index().First(place => place.Item.Term == "FIELD_" + name).Index;

    /// <summary>
    /// Builds a new set at each call, so moves tried in one case can't reach the next.
    /// </summary>
    private static ManualFieldingDataForSingleBtn[] Defaults()
    {
        var fields = new ManualFieldingDataHolder();
        fields.InitWithDefaultValue(Map);
        return fields._ManualFieldingDataForBtn;
    }
}
