using System.Text.Json.Serialization;
using Framework.Audio;
using Game.Engine;
using Game.Fielding;

namespace Game.Match;

/// <summary>The tuning that all matches share; content/tuning/match.json changes what it names.</summary>
public sealed class GamePlayParams
{
    /// <summary>A ball that only touches the side of the bat may be edged.</summary>
    public bool _EnableEdge = true;

    /// <summary>Beyond these a running batsman is home; along the pitch, as all the following.</summary>
    public float _WicketKeeperEndSafeZ = -12;
    public float _NonStrikerEndSafeZ = 12;

    /// <summary>Between these it is too close to call, and the third umpire looks.</summary>
    public float _WicketKeeperEndThridUmpireMinZ = -12.6f;
    public float _WicketKeeperEndThridUmpireMaxZ = -11.4f;
    public float _NonStrikerEndThridUmpireMinZ = 11.4f;
    public float _NonStrikerEndThridUmpireMaxZ = 12.6f;

    public ShotParam[] _PerShotData = [];

    [JsonIgnore]
    public FieldPresetData _FieldPresets = FieldPresetData.Read();

    /// <summary>Quick matches, tournaments and historical matches ask for their fields here.</summary>
    public FieldPresetData _FieldPresets_QMT => _FieldPresets;

    internal ShotSelectionData _RavloShotData { get; } = BattingTuning.NewSwipeZones();

    internal ShotSelectionData _OtherShotData { get; } = BattingTuning.NewSwipeZones();

    /// <summary>One of the sounds with which that shot meets the ball.</summary>
    public AudioClip? GetAudioForShot(string aShotname) =>
        _PerShotData.Find(aShotname, static (sound, shot) => sound._ShotNames.Contains(shot)) is { _SFX.Length: > 0 } found
            ? World.Current.ShowRandom.Pick(found._SFX)
            : null;

    /// <summary>Shots that sound alike.</summary>
    public sealed class ShotParam
    {
        public string[] _ShotNames = [];
        public AudioClip[] _SFX = [];
    }
}
