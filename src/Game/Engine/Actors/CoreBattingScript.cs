using Framework.Animation;

namespace Game.Engine;

/// <summary>Plays the two batsmen at the crease. What a shot does to the ball is decided elsewhere.</summary>
public sealed partial class CoreBattingScript : Component
{
    public List<SceneObject> battingTeam = [];

    /// <summary>The two figures at the crease, by place in that list.</summary>
    public int strikerId;
    public int nonStrikerId = 1;

    /// <summary>Places in the playing eleven, for cut-scenes.</summary>
    public int strikerIdInEleven;
    public int nonStrikerIdInEleven = 1;

    /// <summary>The tutorial waits for the player's shot.</summary>
    public bool _IsFTUE;
    public bool _IsPractice;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private BallPathController Path => Engine.ballPhysicsScriptRef.mBallPathController;

    public SceneObject GetStrikerBatsman() => battingTeam[strikerId];

    public SceneObject GetNonStrikerBatsman() => battingTeam[nonStrikerId];

    public void SetStrikersId(int striker, int nonStriker, int inEleven, int nonStrikerInEleven)
    {
        strikerId = striker;
        nonStrikerId = nonStriker;
        SetBatsmanIDForTimeline(inEleven, nonStrikerInEleven);
    }

    public void SetBatsmanIDForTimeline(int inEleven, int nonStrikerInEleven)
    {
        strikerIdInEleven = inEleven;
        nonStrikerIdInEleven = nonStrikerInEleven;
    }

    private static Animator AnimatorOf(SceneObject figure) =>
        figure.GetComponent<Animator>() ?? figure.AddComponent<Animator>();
}
