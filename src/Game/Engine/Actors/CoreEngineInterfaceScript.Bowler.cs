namespace Game.Engine;

public partial class CoreEngineInterfaceScript
{
    /// <summary>Index of the bowler among the fielding side's figures.</summary>
    public int bowlerId;
    public CEI_BOWLER_TYPE_ID bowlerIdType;
    public bool bowlerLefty;

    /// <summary>The bowler comes round the wicket in this delivery.</summary>
    public bool bowlerSideChange;

    /// <summary>The side chosen on the bowling controls; it counts from the next delivery.</summary>
    public BowlingSideType mCurrentBowlingSideType;

    public enum BowlingSideType
    {
        eSideOvertheWicket,
        eSideRoundtheWicket,
    }

    /// <summary>The bowler's action: his mark, run-up and moment of release follow from it.</summary>
    public enum CEI_BOWLER_TYPE_ID
    {
        FAST_BOWLER_1,
        FAST_BOWLER_3,
        FAST_BOWLER_2,
        FAST_BOWLER_LEFTY,
        MEDIUM_PACER_1,
        MEDIUM_PACER_LEFTY_1,
        OFF_SPINNER_1,
        OFF_SPINNER_2,
        OFF_SPINNER_LEFTY_1,
        OFF_SPINNER_LEFTY_2,
        LEG_SPINNER_1,
        LEG_SPINNER_2,
        LEG_SPINNER_LEFTY_1,
        MEDIUM_PACER_MIRROR,
        FAST_BOWLER_MIRROR,
        FAST_YORVIX_FOR_RIGHTY,
        FAST_YORVIX_FOR_LEFTY,
        FAST_PESTREL_FOR_RIGHTY,
        FAST_PESTREL_FOR_LEFTY,
        LEG_SPIN_WENDROW_FOR_RIGHTY,
        LEG_SPIN_WENDROW_FOR_LEFTY,
        OFF_SPIN_SCARPO_FOR_RIGHTY,
        OFF_SPIN_SCARPO_FOR_LEFTY,
    }

    public virtual void CEI_SetBowler(int id, CEI_BOWLER_TYPE_ID typeId, bool isLefty)
    {
        bowlerIdType = typeId;
        SetBowlerID(id, isLefty);
    }

    public virtual void SetBowlerID(int id, bool isLefty)
    {
        bowlerId = id;
        bowlerLefty = isLefty;
        mCoreBowlingScript.SetBowler(id);
    }

    public void SetBowlingSideType(BowlingSideType aType)
    {
        mCurrentBowlingSideType = aType;
        bowlerSideChange = aType == BowlingSideType.eSideRoundtheWicket;
        mCoreBattingScript.SetMirror(assignDefaultPosToBatsman: true);
        mCoreBowlingScript.setBowlingSideInTrigger();
        AskForCommentary(TriggerCommentaryType.BOWLER_SIDE_CHANGE);
        coreCameraScriptRef.CameraVals();
    }
}
