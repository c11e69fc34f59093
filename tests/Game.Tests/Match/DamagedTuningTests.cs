/*
 * Copies good tuning files into the data folder, spoils one by a regular expression, and expects
 * the check to throw with that file's name.
 */
using System.Text.RegularExpressions;
using Framework.Stores;
using Game.Launch;
using Game.Match;

namespace Game.Tests.Match;

public class DamagedTuningTests
{
    /// <summary>
    /// The lookbehind pattern keeps the first 200 characters and cuts the rest. Later rows stay
    /// readable as JSON but are empty or hold a figure out of range.
    /// </summary>
    [Theory]
    [InlineData("batting", "(?s)(?<=^.{200}).*", "")]
    [InlineData("strokes", "(?s)(?<=^.{200}).*", "")]
    [InlineData("zones", "(?s)(?<=^.{200}).*", "")]
    [InlineData("match", "(?s)(?<=^.{200}).*", "")]
    [InlineData("fields", "(?s)(?<=^.{200}).*", "")]
    [InlineData("batting", "(?s)^.*", "{}")]
    [InlineData("shots", "(?s)^.*", """{"Items": []}""")]
    [InlineData("auto_play", """(?<=Below": )4""", "40")]
    [InlineData("keeper", """(?<=PosZ": )[\d.]+""", "2000000000")]
    public void A_damaged_file_is_named_before_the_match_is_built(string name, string pattern, string damage)
    {
        Startup.CreateWorld(seed: 1);
        foreach (var good in Directory.GetFiles(ContentFolder.PathOf("tuning")).Append(ContentFolder.PathOf("clips/batting.json")))
            SafeFile.Write(DataFolder.PathOf(Path.GetRelativePath(ContentFolder.Root, good)), File.ReadAllBytes(good));
        // The untouched copies must pass first, so that the later exception can come only from the
        // damage.
        MatchTuningCheck.Run(DataFolder.Root);

        var file = $"tuning/{name}.json";
        File.WriteAllText(DataFolder.PathOf(file), Regex.Replace(File.ReadAllText(DataFolder.PathOf(file)), pattern, damage));
        Assert.Equal(file, Assert.Throws<DamagedContentException>(static () => MatchTuningCheck.Run(DataFolder.Root)).File);
    }
}
