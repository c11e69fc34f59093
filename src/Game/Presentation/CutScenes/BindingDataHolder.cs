/*
 * Binds the tracks of a cut-scene to bodies by name, and afterwards puts the match back in order.
 * InitBindingData loads a scene and fills two lists: what was borrowed from the match and must
 * return, and whose understudy hands over a final pose. Film draws the current moment while the
 * stage is set. Finish hands over the poses and the camera, and Clear drops the scene without
 * doing so; both end the borrowing through GiveBack.
 */
using System.Numerics;
using Framework.Animation;
using Framework.Timelines;

namespace Game.Presentation.CutScenes;

/// <summary>A cut-scene on the stage: its tracks bound to the people of this match.</summary>
public sealed class BindingDataHolder
{
    private const string CoinRole = "coin";

    /// <summary>Who has a track with this ending stays where the scene leaves him.</summary>
    private const string Stays = "_GO";

    /// <summary>
    /// Maps each track name to its role, such as "striker" to eStriker and "striker_GO" to
    /// eStrikerGo. Names must be unique, or ToDictionary throws when the class is first used.
    /// </summary>
    private static readonly Dictionary<string, BINDING_NAME> Roles = Enum.GetValues<BINDING_NAME>().ToDictionary(TrackNameOf);

    private readonly Cast cast;
    private readonly Stage stage;
    /// <summary>
    /// Live figures with the understudy whose last pose they take over in Finish.
    /// </summary>
    private readonly List<(SceneObject Figure, Animator Double)> staying = [];
    /// <summary>
    /// Things of the match that play in the scene themselves, with the place and turn they had
    /// before it.
    /// </summary>
    private readonly List<(Transform Thing, Vector3 Place, Quaternion Turn)> borrowed = [];

    internal BindingDataHolder(Cast cast, Stage stage) => (this.cast, this.stage) = (cast, stage);

    /// <summary>
    /// The order carries meaning: the Go names repeat the plain ones from eRavlo on in the same
    /// sequence, and PlainOf relies on it. A new role has to go into both runs at the same
    /// position.
    /// </summary>
    public enum BINDING_NAME
    {
        eCinemachineTrack,
        eRavlo, eStriker, eNonStriker, eBowler, eWicketKeeper, eUmpire, eLegUmpire, eBall,
        eFielder1, eFielder2, eFielder3, eFielder4, eFielder5, eFielder6, eFielder7, eFielder8, eFielder9,
        eStumpsBatsmanEnd, eStumpsBowlerEnd,
        eRavloGo, eStrikerGo, eNonStrikerGo, eBowlerGo, eWicketKeeperGo, eUmpireGo, eLegUmpireGo, eBallGo,
        eFielder1Go, eFielder2Go, eFielder3Go, eFielder4Go, eFielder5Go, eFielder6Go, eFielder7Go, eFielder8Go, eFielder9Go,
        eStumpsBatsmanEndGo, eStumpsBowlerEndGo,
    }

    public TimelinePlayer mPlayableDirector { get; } = new();

    /// <summary>
    /// The coin has no BINDING_NAME, hence the separate test.
    /// </summary>
    internal static bool IsRole(string trackName) => trackName == CoinRole || Roles.ContainsKey(trackName);

    /// <summary>
    /// The two runs lie 19 apart, so eStrikerGo, 21, becomes eStriker, 2. Names before eRavloGo
    /// come back as they are.
    /// </summary>
    internal static BINDING_NAME PlainOf(BINDING_NAME name) => name >= BINDING_NAME.eRavloGo ? name - (BINDING_NAME.eRavloGo - BINDING_NAME.eRavlo) : name;

    /// <summary>Sets the stage for a scene, in place of whatever was on it, and shows its first moment.</summary>
    internal void InitBindingData(Timeline scene)
    {
        // Has to come before the new binding, or BodyFor would note down where the last scene left
        // a borrowed thing as its proper place.
        GiveBack();
        mPlayableDirector.Load(scene);
        // Without camera work or figures there is nothing to show: the stage is struck and no
        // track is bound.
        if (scene.Camera.Count == 0 || cast.Figures is not { } figures)
        {
            stage.Strike();
            return;
        }
        stage.Set(figures, cast.Engine.ballPhysicsScriptRef);
        cast.Dismiss();
        // A track whose role is unknown or has nobody in the cast stays unbound. The coin isn't in
        // Roles, so its flag for a left-hander is false.
        foreach (var track in scene.Tracks)
            if (BodyFor(track.Role) is { } body)
                mPlayableDirector.Bind(track, body, Roles.TryGetValue(track.Role, out var role) && cast.IsLeftHanded(role));
    }

    internal void Film()
    {
        if (!stage.IsSet)
            return;
        stage.KeepPicture();
        mPlayableDirector.Film(stage.Camera);
    }

    /// <summary>What the scene was to leave behind takes its last pose, watched or not.</summary>
    internal void Finish()
    {
        if (!stage.IsSet)
            return;
        // Moves the scene on before the poses are read below, so that the camera and the
        // understudies are taken from the same moment.
        if (mPlayableDirector.Timeline.LeavesCamera && cast.Engine.coreCameraScriptRef.mainCamera is { } main)
        {
            mPlayableDirector.Advance(mPlayableDirector.Timeline.Seconds);
            mPlayableDirector.Film(stage.Camera);
            main.Transform.Place(stage.Camera.Transform.Position, stage.Camera.Transform.Rotation);
            main.FieldOfView = stage.Camera.FieldOfView;
        }
        // Whoever has an understudy needs an Animator of his own, or this throws. The fade of 0
        // puts him into the state at once, at the point the understudy has reached.
        foreach (var (figure, understudy) in staying)
        {
            figure.Transform.Place(understudy.Transform.Position, understudy.Transform.Rotation);
            figure.GetComponent<Animator>()!.CrossFade(understudy.State, 0, understudy.NormalizedTime);
        }
        // Empties both lists, so they have to be read before this.
        GiveBack();
    }

    internal void Clear()
    {
        GiveBack();
        mPlayableDirector.Load(Timeline.Empty);
        stage.Strike();
    }

    /// <summary>
    /// Picks who plays a role: the stage's coin or ball, else the understudy, else the live object
    /// itself. Null leaves the track without a body.
    /// </summary>
    private SceneObject? BodyFor(string role)
    {
        if (role == CoinRole)
            return stage.Coin;
        if (!Roles.TryGetValue(role, out var name) || cast.Find(name) is not { } live)
            return null;
        if (PlainOf(name) == BINDING_NAME.eBall)
            return stage.Ball;
        var stays = name != PlainOf(name);
        if (stage.DoubleOf(live) is not { } understudy)
        {
            // Only a plain track is noted for return; with the "_GO" ending the live object stays
            // where the scene moved it.
            if (!stays)
                borrowed.Add((live.Transform, live.Transform.Position, live.Transform.Rotation));
            return live;
        }
        if (stays)
            staying.Add((live, understudy));
        return understudy.Object;
    }

    private void GiveBack()
    {
        foreach (var (thing, place, turn) in borrowed)
            thing.Place(place, turn);
        borrowed.Clear();
        staying.Clear();
    }

    /// <summary>
    /// Drops the leading "e" and lowers the rest, so eNonStriker gives "nonstriker". The ending is
    /// added after the switch and so applies to the stumps too: "stumpsBatsmanEnd_GO".
    /// </summary>
    private static string TrackNameOf(BINDING_NAME name) => PlainOf(name) switch
    {
        BINDING_NAME.eCinemachineTrack => "Cinemachine Track",
        BINDING_NAME.eStumpsBatsmanEnd => "stumpsBatsmanEnd",
        BINDING_NAME.eStumpsBowlerEnd => "stumpsBowlerEnd",
        var plain => plain.ToString()[1..].ToLowerInvariant(),
    } + (name == PlainOf(name) ? "" : Stays);
}
