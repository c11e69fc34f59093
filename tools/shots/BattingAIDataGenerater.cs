using System.Numerics;
using System.Text.Json.Nodes;
using Framework.Animation;
using Framework.Stores;
using Game.Engine;
using Game.Presentation.Characters;

namespace Shots;

/// <summary>Keeps the shot tables in step with the clips. Rows are only ever added at the end: a shot is known by its place.</summary>
internal sealed class BattingAIDataGenerater
{
    private static readonly Vector3 Guard = new(-0.3f, 0, Pitch.StrikerZ);

    private readonly Table clips = new("clips/batting.json");
    private readonly Table shots = new("tuning/shots.json");

    /// <summary>Plays clips, all when none is named, to their moment of contact and notes where the middle of the bat is.</summary>
    public void Measure(string[] names)
    {
        foreach (var row in names.Length == 0 ? clips.Rows.Where(static row => (string?)row["Kind"] != "leave") : names.Select(Clip))
        {
            var (name, contactAt) = ((string)row["Name"]!, (float)row["ContactAt"]!);
            var clip = AnimationLibrary.Clips[name];
            var batsman = CharacterTemplates.Create(CharacterTemplates.Batsman);
            batsman.Transform.Position = Guard;
            var figure = batsman.GetComponent<Animator>()!;
            figure.CrossFade(name, seconds: 0, contactAt / clip.Seconds);
            var middle = figure.Marker("middle")!.Position + clip.TravelAt(contactAt) with { Y = 0 };
            batsman.Destroy();

            row["Seconds"] = Round(clip.Seconds);
            row["Contact"] = new JsonArray(Round(middle.X), Round(middle.Y), Round(middle.Z));
            Console.WriteLine($"{name} meets the ball after {contactAt} s at {row["Contact"]!.ToJsonString()}");
        }
        clips.Save();
    }

    /// <returns>The row of the new shot.</returns>
    public int Copy(int row, string clip)
    {
        var copy = shots.Rows[row].DeepClone();
        copy["Shot"] = (string?)Clip(clip)["Name"];
        shots.Rows.Add(copy);
        shots.Save();
        return shots.Rows.Count - 1;
    }

    private static double Round(float value) => Math.Round(value, 2);

    private JsonNode Clip(string name) => clips.Rows.Find(row => (string?)row["Name"] == name) ?? throw new ArgumentException($"clips/batting.json has no clip {name}");

    /// <summary>A table of the content, written as its authors do: a row a line.</summary>
    private sealed class Table(string name)
    {
        public List<JsonNode> Rows { get; } = [.. JsonNode.Parse(File.ReadAllText(ContentFolder.PathOf(name)))!["Items"]!.AsArray().OfType<JsonNode>()];

        public void Save()
        {
            var lines = Rows.Select(static row => "  " + row.ToJsonString().Replace(",", ", ").Replace(":", ": "));
            File.WriteAllText(ContentFolder.PathOf(name), $"{{\"Items\":[\n{string.Join(",\n", lines)}\n]}}\n");
        }
    }
}
