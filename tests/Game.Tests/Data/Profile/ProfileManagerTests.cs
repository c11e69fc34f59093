/*
 * Checks ProfileManager through the values it leaves in the preferences and in the account's
 * UserProfile. Tests open a manager with Open and change it. They then read the result from that
 * manager, from the account's attributes or from a second manager opened later. The world has to
 * exist before a manager is opened, and the field that holds it sees to that. Some tests write raw
 * preference keys themselves to play an older or damaged state.
 */
using Framework;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Match;

namespace Game.Tests.Data.Profile;

public class ProfileManagerTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case starts with a world
    /// of its own.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 1);

    [Fact]
    public void Without_a_player_the_game_goes_on_offline()
    {
        // Set before the profile opens, so that the five ticks end with a finished result but
        // without any user profile.
        Backend.GWManager.instance.IsUnplugged = true;
        var profile = Open();
        world.Tick(5);
        Assert.True(profile is { mIsInitUserProfileResult: true, isGameOffline: true, mUserProfile: null, mIsFullUserProfileInitialized: false });
        Assert.Equal("Guest User", profile.GetUserName());
    }

    [Fact]
    public void What_was_seen_offline_is_told_to_the_account()
    {
        var profile = Open();
        // There is no account profile yet at this point. Assigning one afterwards must be enough
        // for the flag to turn up in its attributes, as the text "true".
        profile.SetRavloCongrats();
        profile.mUserProfile = new UserProfile(new());
        Assert.True(profile.pUserData.pRavloCongrats);
        Assert.Equal("true", profile.mUserProfile._ProfilData.GetAttrib("Congrats"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("{\"_ManualFieldingDataForBtn\": [{\"_Name\": ")]
    public void Own_fields_that_are_absent_or_damaged_begin_as_the_games_and_can_be_saved(string stored)
    {
        PlayerPrefsPlus.SetString("MANUAL_FIELDING_DATA_V3", stored);
        var fields = Open().GetManualFieldingData();
        Assert.Equal(10, fields._ManualFieldingDataForBtn.Length);
        // The last field and its ninth position are used, so a default layout with fewer of either
        // would fail here.
        fields._ManualFieldingDataForBtn[9]._RectTransformPosForPlayers[8] = new(12, -34);
        ProfileManager.Instance.SaveManualFieldingData(fields);
        Assert.Equal(new(12, -34), Open().GetManualFieldingData()._ManualFieldingDataForBtn[9]._RectTransformPosForPlayers[8]);
    }

    [Fact]
    public void Of_ten_own_fields_one_that_no_longer_fits_is_the_games_again_and_the_others_stay()
    {
        var saved = Open().GetManualFieldingData();
        foreach (var field in saved._ManualFieldingDataForBtn)
            field._Name = "Mine";
        // No player has position 99, so field 3 must fall back to the game's "Fielding4" while its
        // neighbours stay.
        saved._ManualFieldingDataForBtn[3]._PlayerPosIndex[0] = 99;

        // With one field fewer, as an older game had it.
        saved._ManualFieldingDataForBtn = [.. saved._ManualFieldingDataForBtn.Where(static (_, number) => number != 4)];
        // Nine fields are saved. Those once numbered 5 to 9 now sit at 4 to 8, yet must come back
        // at 5 to 9, with the gap at 4 filled by "Fielding5". Matching by place in the array would
        // put the gap at the end.
        ProfileManager.Instance.SaveManualFieldingData(saved);

        Assert.Equal(
            ["Mine", "Mine", "Mine", "Fielding4", "Fielding5", "Mine", "Mine", "Mine", "Mine", "Mine"],
            Open().GetManualFieldingData()._ManualFieldingDataForBtn.Select(static field => field._Name));
    }

    [Fact]
    public void Tutorial_steps_only_rise_and_the_higher_of_both_places_counts()
    {
        var profile = Open();
        profile.mUserProfile = new UserProfile(new());
        profile.SavePvpModeFtue(4);
        // Saving 3 after 4 must change nothing, so the synchronisation then carries 4 to the
        // account.
        profile.SavePvpModeFtue(3);
        profile.SynchPvpModeFtue();
        Assert.Equal((4, "4"), (profile.IsPvpModeFtueCompleted(), profile.mUserProfile._ProfilData.GetAttrib("FTUE_PVP_MODE")));

        // Now the account is ahead, 6 against 4, and the same call has to work in the other
        // direction.
        profile.mUserProfile._ProfilData.UpdateUserAttribs("FTUE_PVP_MODE", "6");
        profile.SynchPvpModeFtue();
        Assert.Equal(6, profile.IsPvpModeFtueCompleted());
        // A save can't lower the step, so the reset must set both places to 0. Otherwise the next
        // synchronisation would bring the higher one back.
        profile.ResetPvpFtue();
        Assert.Equal((0, "0"), (profile.IsPvpModeFtueCompleted(), profile.mUserProfile._ProfilData.GetAttrib("FTUE_PVP_MODE")));
    }

    [Fact]
    public void Difficulty_is_kept_for_each_mode_that_has_one()
    {
        var profile = Open();
        new SceneObject("Data").AddComponent<StaticGameData>();
        profile.SetGameDifficulty(GameDifficulty.HARD, GameMode.QUICK_MATCH);
        // Practice keeps no difficulty: HARD is set here, but MEDIUM is read below, just as for
        // the season that was never set.
        profile.SetGameDifficulty(GameDifficulty.HARD, GameMode.PRACTICE);
        Assert.Equal(GameDifficulty.HARD, profile.GetGameDifficulty(GameMode.QUICK_MATCH));
        Assert.Equal(GameDifficulty.MEDIUM, profile.GetGameDifficulty(GameMode.SEASON));
        Assert.Equal(GameDifficulty.MEDIUM, profile.GetGameDifficulty(GameMode.PRACTICE));
        Assert.Equal(0, profile.GetQMTGameOvers(GameMode.SEASON));
    }

    [Fact]
    public void The_older_input_switch_is_taken_over_once()
    {
        var profile = Open();
        Assert.Equal(1, profile.GetInputType());
        // The old switch turns the default 1 into 0. Its key must be gone after the read, or it
        // would override a later choice again.
        PlayerPrefsPlus.SetBool("KEY_JOYSTICK_ON", true);
        Assert.Equal(0, profile.GetInputType());
        Assert.False(PlayerPrefsPlus.HasKey("KEY_JOYSTICK_ON"));
    }

    [Fact]
    public void Every_third_finished_match_is_noticed_once()
    {
        var profile = Open();
        var noticed = new List<bool>();
        // Four matches give true, false, false, true: the first is noticed, then the third after
        // it. The update that follows takes the flag back, which adds the last false.
        for (var match = 0; match < 4; match++)
        {
            profile.SetMatchFinishedFlag();
            noticed.Add(profile.GetMatchFinishedFlag());
        }
        profile.UpdateMatchFinishedFlag();
        Assert.Equal([true, false, false, true, false], [.. noticed, profile.GetMatchFinishedFlag()]);
    }

    private static ProfileManager Open() => new SceneObject("Profile").AddComponent<ProfileManager>();
}
