/*
 * Checks how the cricketers' figures are dressed, given faces and placed in the loader's lists.
 * Figures come from CharacterTemplates, a CharacterVariation or the CricketCharacter itself
 * dresses them, and the tests read the outcome from the meshes: which are active, and with what
 * texture, tint or face shape. Dressing is complete when StartTask returns, whereas loading a
 * batting side needs world ticks before its result can be read. The last test compares the clip
 * names that play asks for with the states in AnimationLibrary.
 */
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Presentation.Characters;

namespace Game.Tests.Presentation;

public class CharacterTests
{
    /// <summary>
    /// The fixed seed makes what is drawn by chance the same on each run. The field is set before
    /// the constructor's body runs, so the world exists when the profile object is made in it.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 3);

    public CharacterTests() => new SceneObject("Profile").AddComponent<ProfileManager>();

    /// <summary>
    /// What stands before the full stop is dropped, the apostrophe becomes a space and the rest is
    /// put in capitals. The 13 letters of "Abcdefghijklm" are cut to ten.
    /// </summary>
    [Theory]
    [InlineData("Ab.Cdefg", "CDEFG")]
    [InlineData("D'Souza", "D SOUZA")]
    [InlineData("R.Abcdefghijklm", "ABCDEFGHIJ")]
    public void A_jersey_carries_the_surname_as_it_can_be_sewn(string name, string sewn) =>
        Assert.Equal(sewn, CricketCharacter.OnJersey(name));

    /// <summary>
    /// The hash may be missing, three digits are doubled to six, and eight digits keep their alpha.
    /// An empty or unreadable colour gives white, so a bad record still gets visible lettering and
    /// no exception.
    /// </summary>
    [Theory]
    [InlineData("FF8800", "#FF8800")]
    [InlineData("#f80", "#FF8800")]
    [InlineData("#11223344", "#11223344")]
    [InlineData("", "#FFFFFF")]
    [InlineData("#orange", "#FFFFFF")]
    public void A_number_is_sewn_on_whatever_a_record_calls_its_colour(string told, string sewn)
    {
        var character = CharacterTemplates.Create(CharacterTemplates.Fielder).GetComponent<CricketCharacter>()!;
        character.SetCostumeText("A.Bell", 7, told);
        Assert.Equal(Rgba.Parse(sewn), character._LetteringGO!.GetComponent<SkinnedModel>()!.Material.Tint);
    }

    [Fact]
    public void A_number_that_does_not_fit_is_left_off_and_the_last_mans_name_goes_all_the_same()
    {
        var character = CharacterTemplates.Create(CharacterTemplates.Fielder).GetComponent<CricketCharacter>()!;
        character.SetCostumeText("A.Bell", 7, "");
        // The same figure is lettered a second time: 100 is left out, so nothing follows the last
        // slash, but the name still changes from BELL to DUNN. Refusing the whole call would leave
        // the former man's name on the shirt.
        character.SetCostumeText("C.Dunn", 100, "");
        Assert.Equal("Lettering/DUNN/", character._LetteringGO!.GetComponent<SkinnedModel>()!.Material.Texture);
    }

    [Theory]
    [InlineData("team_white", false)]
    [InlineData("kits/wc1983", true)]
    public void The_star_keeps_his_face_has_hair_under_his_helmet_and_his_number_on_all_but_whites(string kit, bool isLettered)
    {
        var variation = new SceneObject("tailor").AddComponent<CharacterVariation>();
        // The young hero is never dressed and serves as the measure: the senior one must have the
        // same face texture after dressing.
        var (other, figure) = (CharacterTemplates.Create(CharacterTemplates.YoungHero, variation.Object), CharacterTemplates.Create(CharacterTemplates.SeniorHero, variation.Object));
        // No tick follows, so the task has to be finished when StartTask returns.
        variation.StartTask(variation.ApplyOnlyForHero(figure, kit, "#FFFFFF"));
        var star = figure.GetComponent<HeroCricketerCharacter>()!;
        Assert.Equal(isLettered, star._LetteringGO!.IsActive);
        Assert.Equal(other.GetComponent<CricketCharacter>()!.Skin.First().Material.Texture, star.Skin.First().Material.Texture);
        // Hair and helmet exclude each other: the hair mesh is hidden as long as the helmet is on,
        // and taking the helmet off has to bring it back.
        Assert.Equal((true, false), (star.pHelmetMeshGO!.IsActive, star.Hair!.IsActive));
        star.DeactivateHelmet();
        Assert.Equal((false, true), (star.pHelmetMeshGO.IsActive, star.Hair.IsActive));
    }

    [Fact]
    public void A_keeper_can_change_his_cap_for_a_helmet()
    {
        var keeper = CharacterTemplates.Create(CharacterTemplates.WicketKeeper).GetComponent<CricketCharacter>()!;
        Assert.Equal((true, false), (keeper._Cap_MeshGO!.IsActive, keeper.pHelmetMeshGO!.IsActive));
        // One call switches both meshes, so the keeper is not left with two kinds of headgear or
        // none.
        keeper.SetCap(false);
        Assert.Equal((false, true), (keeper._Cap_MeshGO.IsActive, keeper.pHelmetMeshGO.IsActive));
    }

    [Fact]
    public void A_cricketer_keeps_his_face_and_early_kits_have_no_number()
    {
        var variation = new SceneObject("tailor").AddComponent<CharacterVariation>();
        var cricketer = new Cricketer { _CricketerId = 8, _FaceTextureName = "Face_Texture_01", _Complexion = CharacterVariation.Complexion.DUSKY, _JerseyName = "A.Bell", _JerseyNumber = 7 };
        var (one, other) = (CharacterTemplates.Create(CharacterTemplates.Batsman), CharacterTemplates.Create(CharacterTemplates.Batsman));
        variation.StartTask(variation.Apply(isToss: false, one, "team_X", cricketer, "FFFFFF"));
        // Applying the kit writes the chosen face back into the cricketer's record, now as a path
        // with his complexion in it. It is read after the first figure and before the second, to
        // show that the second keeps it.
        var face = cricketer._FaceTextureName;
        Assert.StartsWith("FaceTexture/DUSKY/Face_Texture_", face);
        variation.StartTask(variation.Apply(isToss: false, other, "kits/wc1979", cricketer, "FFFFFF"));
        Assert.Equal(face, other.FindChild("head")!.GetComponent<SkinnedModel>()!.Material.Texture);
        Assert.True(one.GetComponent<CricketCharacter>()!._LetteringGO!.IsActive);
        // Lettering depends on the kit: the same man with the same number has it on team_X and not
        // on the 1979 shirt.
        Assert.False(other.GetComponent<CricketCharacter>()!._LetteringGO!.IsActive);
        Assert.EndsWith("team_X", one.FindChild("shirt")!.GetComponent<SkinnedModel>()!.Material.Texture);
        Assert.EndsWith("wc1979", other.FindChild("shirt")!.GetComponent<SkinnedModel>()!.Material.Texture);
    }

    [Fact]
    public void Team_mates_who_take_over_one_figure_each_bring_a_face_shape_of_their_own()
    {
        var variation = new SceneObject("tailor").AddComponent<CharacterVariation>();
        var figure = CharacterTemplates.Create(CharacterTemplates.Batsman);
        // ToList dresses the figure at once, for ids 20 to 30 in turn. A lazy sequence would dress
        // it again each time it is read.
        var eleven = Enumerable.Range(20, 11).Select(ShapeOf).ToList();
        // Width is the kind's alone: the lot doesn't vary it.
        Assert.Equal(11, eleven.DistinctBy(shape => shape.Width).Count());
        // These are the ids 2 to 120, asked of the database without a figure. Three measures
        // together must tell all 119 apart.
        var onCards = Enumerable.Range(2, 119).Select(id => CharacterVariationDB.ShapeOf(id, CharacterVariation.Complexion.FAIR));
        Assert.Equal(119, onCards.DistinctBy(shape => (shape.Width, shape.BrowHeight, shape.EyesOpen)).Count());
        // Ten others have worn the figure since, and id 20 gets the same shape as before, so it
        // follows from the id and not from the order of dressing.
        Assert.Equal(eleven[0], ShapeOf(20));
        // Id 1 is the star: dressing an ordinary batsman as him gives the face of the hero's
        // template.
        Assert.Equal(FaceOf(CharacterTemplates.Create(CharacterTemplates.PrimeHero)), ShapeOf(1));

        // Dresses the one shared figure and reads the shape from its head, so a face left over
        // from the man before would show up as a duplicate.
        FaceShape ShapeOf(int id)
        {
            variation.ApplyOnBatsmanWithoutJersey(figure, "team_X", new Cricketer { _CricketerId = id, _JerseyName = "A.Bell" }, "FFFFFF");
            return FaceOf(figure);
        }

        static FaceShape FaceOf(SceneObject figure) => figure.FindChild("head")!.GetComponent<SkinnedModel>()!.Face!;
    }

    [Theory]
    [InlineData("Standing_Idle", Mood.Calm)]
    [InlineData("high_ten", Mood.Joyful)]
    [InlineData("trudge_rueing", Mood.Dejected)]
    public void A_face_shows_the_mood_of_the_clip_or_of_the_one_that_it_is_like(string clip, Mood mood)
    {
        var animator = CharacterTemplates.Create(CharacterTemplates.Fielder).GetComponent<Animator>()!;
        animator.Play(clip);
        // The mood is there as soon as the clip is played, without a tick.
        Assert.Equal(mood, animator.Mood);
    }

    [Fact]
    public void A_loader_makes_both_sides_and_moves_the_keepers_figure()
    {
        // Adding the component is enough to fill the lists of fielders and batsmen.
        var loader = new SceneObject("players").AddComponent<CharacterLoader>();
        Assert.All(loader.List_FielderGO, Assert.NotNull);
        Assert.Equal(2, loader.List_BatsmanGO.Count);
        Assert.Empty(loader.List_Shadow);
        var keeper = loader.List_FielderGO[loader.GetWKIndex()];
        Assert.Equal(CharacterVariation.CharacterType.WICKET_KEEPER, keeper.GetComponent<CricketCharacter>()!.pCharacterType);
        // The figure itself moves to place 6 and no new one is made. GetWKIndex must follow it,
        // since it is how the keeper is found in the list.
        loader.SwapWKAfterChooseBowling(6);
        Assert.Same(keeper, loader.List_FielderGO[6]);
        Assert.Equal(6, loader.GetWKIndex());

        // The first figure is held in a local, because the property gives another one once the
        // toss models are destroyed.
        var toss = loader.TossPlayerFirst;
        loader.DestroyTossRelatedModels();
        Assert.False(toss.IsAlive);
        Assert.NotSame(toss, loader.TossPlayerFirst);
    }

    [Fact]
    public void The_star_gets_a_figure_of_his_own_and_others_keep_off_it()
    {
        var loader = new SceneObject("players").AddComponent<CharacterLoader>();
        var team = TeamDataContainer.Of("Somewhere", [.. Enumerable.Range(0, 11).Select(number => new Cricketer { _CricketerId = number, _Name = $"Man {number}", _JerseyName = "X.Man" })]);
        // The star has place 2 in the list of batsmen. The second index picks the man from the
        // team: 4 for the partner, and 0 for the star, who leaves it unset.
        var (star, partner) = (new BatsMan { modelIndex = 2 }, new BatsMan { modelIndex = 0, _IndexInModelList = 4 });
        loader.StartTask(loader.LoadBattingHero(star, team, RavloModelType.Senior));
        // Unlike the dressing above, loading runs over several frames, so the world has to tick
        // before the list is read.
        world.Tick(2);
        Assert.IsType<HeroCricketerCharacter>(loader.List_BatsmanGO[2].GetComponent<CricketCharacter>());

        loader.StartTask(loader.LoadBattingTeam(star, partner, team));
        world.Tick(2);
        // A loaded figure is named after the man and his index in the team. The man given first is
        // checked each time: man 0 on figure 1, then, with the two exchanged, man 4 on figure 0.
        Assert.Equal("Man 0_index_0", loader.List_BatsmanGO[1].Name);
        loader.StartTask(loader.LoadBattingTeam(partner, star, team));
        world.Tick(2);
        Assert.Equal("Man 4_index_4", loader.List_BatsmanGO[0].Name);
    }

    [Fact]
    public void Every_name_that_play_asks_a_figure_for_is_one_it_knows()
    {
        // Names are looked up per kind of figure, so "alert" must exist for the fielder and for
        // the umpire separately. The unknown ones are gathered as "kind: name", so a failure lists
        // them together and does not stop at the first. A clip that play newly asks for is only
        // checked once it is added here.
        var missing = new Dictionary<string, string[]>
        {
            ["batsman"] = ["waitidle", "idle", "nonstrikeridle", "run", "nextrun", "cancelrun", "reached", "reached_part2", "dive", "OnSideMoveRHB", "OnSideLongMove", "OffSideMoveRHB", "OffSideLongMove", "OnSideMoveRHBLefty", "OnSideLongMoveLefty", "OffSideMoveRHBLefty", "OffSideLongMoveLefty", "RunOutReplayThirdUmpire", "DiveOutReplayThirdUmpire"],
            ["fielder"] = ["bowlerIdle", "bowlerAppeal", "alert", "alertSlip", "idleinbowling", "Standing_Idle", "aggressive_run", "appeal_type2", "cheer01", "celebration_type_01", "celebration_type_02", "overarm_throw", "underarm_flick", "chase_&_throw_back", "ground_collect", "chase_&_slide_collect_T2", "throw_knee_touch_ground_2", "l_long_barrier", "underarm_flick_01", "throw_knee_touch_ground_2_mirror", "underarm_flick_01_mirror", "r_sliding_save", "l_dive_from_place_fieldmiss", "r_dive_from_place_fieldmiss", "MoveWKLeft", "MoveWKRight", "l_dislodge_stumps_one_hand", "r_dislodge_stumps_one_hand", "crowch_for_spinner", "crowch_for_faster", "CollectballandStumping", "CollectballandStumpingrunout", "r_side_catch_wk", "r_fast_bowler_01", "r_fast_bowler_02", "r_fast_bowler_03", "l_fast_bowler_01", "r_medium_fast_bowler", "l_medium_fast_bowler", "r_offspin_bowler_01", "r_offspin_bowler_02", "l_offspin_bowler_01", "l_offspin_bowler_02", "r_legspin_bowler_01", "r_legspin_bowler_02", "l_legspin_bowler_02", "medium_fast_bowler_mirror(R)", "l_fast_bowler_mirror(R)", "Yorvix_Bowling_Righty", "Yorvix_Bowling_Lefty", "Pestrel_Bowling_Righty", "Pestrel_Bowling_Lefty", "Wendrow_Bowling_Righty", "Wendrow_Bowling_Lefty", "Scarpo_Bowling_Righty", "Scarpo_Bowling_Lefty"],
            ["umpire"] = ["alert", "notout", "out", "four", "six", "thirdumpire", "Freehit", "noball", "wideball", "dead_ball_gesture_V2", "Drs_Review_Change"],
        }.SelectMany(kind => kind.Value.Where(name => !AnimationLibrary.StatesOf(kind.Key).Has(name)).Select(name => $"{kind.Key}: {name}"));
        Assert.Empty(missing);
    }
}
