using System.Numerics;
using Game.Presentation.Characters;

namespace Game.Engine;

// Where the batsmen stand, and which way round.
public sealed partial class CoreBattingScript
{
    private const float NonStrikerZ = 13.2f;

    /// <summary>The striker's guard is that far to his off side's other hand.</summary>
    private const float Guard = 0.3f;
    private const float OutOfSight = 10000;

    /// <summary>Puts both batsmen at their creases for the bowler's side and the striker's hand.</summary>
    /// <param name="assignDefaultPosToBatsman">Else the striker stays where he has stepped to.</param>
    public void SetMirror(bool assignDefaultPosToBatsman)
    {
        if (battingTeam.Count == 0)
            return;
        var isRoundTheWicket = Engine.bowlerSideChange;
        PlaceNonStriker(isRoundTheWicket);
        Mirror(GetNonStrikerBatsman(), isRoundTheWicket);
        PlacesOn(GetNonStrikerBatsman());

        var striker = GetStrikerBatsman();
        var isLefty = Engine.isBatsmanLefty;
        Mirror(striker, isLefty);
        var places = PlacesOn(striker);
        places._RightHandCollider = places._LeftHandCollider = BatCollider;
        var across = assignDefaultPosToBatsman ? GuardX : striker.Transform.Position.X;
        striker.Transform.Place(new Vector3(across, Engine.fielderY, Pitch.StrikerZ), Quaternion.Identity);
    }

    /// <summary>Readies both for the next ball, which comes at its own pace again.</summary>
    public void resetBatting(bool assignDefaultPosToBatsman)
    {
        if (battingTeam.Count == 0)
            return;
        for (var index = 0; index < battingTeam.Count; index++)
            if (index != strikerId && index != nonStrikerId)
                Hide(battingTeam[index]);
        Clocks.Match.Scale = 1;
        swing.End(AnimatorOf(GetStrikerBatsman()));
        ClearReactions();
        SetMirror(assignDefaultPosToBatsman);
        foreach (var batsman in (ReadOnlySpan<SceneObject>)[GetStrikerBatsman(), GetNonStrikerBatsman()])
        {
            AnimatorOf(batsman).Speed = 1;
            AnimatorOf(batsman).HasRootMotion = true;
        }
        AnimatorOf(GetNonStrikerBatsman()).Play("nonstrikeridle");
        AnimatorOf(GetStrikerBatsman()).Play("waitidle");
    }

    /// <summary>Back to guard, right way round, for running and for cut-scenes.</summary>
    public void ResetWhileRunning()
    {
        Mirror(GetStrikerBatsman(), isMirrored: false);
        Mirror(GetNonStrikerBatsman(), isMirrored: false);
        GetStrikerBatsman().Transform.Position = new Vector3(-Guard, Engine.fielderY, Pitch.StrikerZ);
    }

    public void hideAllPlayersForTimeline() => battingTeam.ForEach(Hide);

    public void OnCutSceneFinished() => SetMirror(assignDefaultPosToBatsman: true);

    /// <summary>Where the striker takes guard: beside his stumps, on the leg side.</summary>
    internal float GuardX => Engine.isBatsmanLefty ? Guard : -Guard;

    private void PlaceNonStriker(bool isRoundTheWicket) =>
        GetNonStrikerBatsman().Transform.Place(new Vector3(isRoundTheWicket ? 1 : -1, Engine.fielderY, NonStrikerZ), Transform.Turn(0, 180, 0));

    // Both need them: the running and the run-out go by where their bodies are.
    private static GetBatsmanBoneObj PlacesOn(SceneObject figure) =>
        figure.GetComponent<GetBatsmanBoneObj>() ?? figure.AddComponent<GetBatsmanBoneObj>();

    private static void Hide(SceneObject figure) =>
        figure.Transform.Place(figure.Transform.Position with { Y = OutOfSight }, figure.Transform.Rotation);

    private static void Mirror(SceneObject figure, bool isMirrored)
    {
        AnimatorOf(figure).SetBool("MirrorBatsman", isMirrored);
        var character = figure.GetComponent<CricketCharacter>();
        if (character?._BatRight is { } right)
            right.IsActive = !isMirrored;
        if (character?._BatLeft is { } left)
            left.IsActive = isMirrored;
    }
}
