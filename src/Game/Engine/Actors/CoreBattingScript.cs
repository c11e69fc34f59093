using Framework;

namespace Game.Engine;

/// <summary>Plays the two batsmen at the crease. What a shot does to the ball is decided elsewhere.</summary>
public sealed partial class CoreBattingScript : Component
{
    public List<SceneObject> battingTeam = [];
    public int strikerId;
    public int nonStrikerId = 1;

    /// <summary>Places in the playing eleven, for cut-scenes.</summary>
    public int strikerIdInEleven;
    public int nonStrikerIdInEleven = 1;

    /// <summary>The tutorial waits for the player's shot.</summary>
    public bool _IsFTUE;
    public bool _IsPractice;

    /// <summary>Name of the shot last played; bat sounds and lift are looked up by it.</summary>
    public string currentShot = "";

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

    /// <summary>Puts both batsmen at their creases for the bowler's side and the striker's hand.</summary>
    public void SetMirror(bool assignDefaultPosToBatsman)
    {
    }

    /// <summary>Readies both for the next ball; the striker keeps where he has moved to unless told otherwise.</summary>
    public void resetBatting(bool assignDefaultPosToBatsman)
    {
    }

    public void ResetWhileRunning()
    {
    }

    public void hideAllPlayersForTimeline()
    {
    }

    public void OnCutSceneFinished() => SetMirror(assignDefaultPosToBatsman: true);

    /// <summary>Takes the batting input and arms the bat. Below −180 is a defence without a swipe.</summary>
    public void PlayShot(float swipeAngle)
    {
    }

    public void PlayBatsmanShotAnim()
    {
    }

    public void MoveBatsman(bool isOnSide, bool isLongStrife)
    {
    }

    public void UpdateColliderSize(float length, float width, float depth)
    {
    }

    public void UpdateColliderSizeForSepecificShot(int shotId)
    {
    }

    public void setNeedleParams(string ballType)
    {
    }
}
