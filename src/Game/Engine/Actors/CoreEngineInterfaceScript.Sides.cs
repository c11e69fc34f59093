namespace Game.Engine;

/// <summary>The two sides on the field: who they are and where they stand.</summary>
public partial class CoreEngineInterfaceScript
{
    public bool isBatsmanLefty;

    /// <summary>Index of the keeper among the fielding side's figures.</summary>
    public int wicketKeeperId = 7;

    /// <summary>Height of the ground under the players' feet.</summary>
    public float fielderY;

    public void setFielderModels(SceneObject[] objs)
    {
        coreFieldingScriptRef.SetFielderModels(objs);
        coreFieldingScriptRef.InitFielderPositions();
    }

    public void setBatsmanModels(List<SceneObject> objs) => mCoreBattingScript.battingTeam = objs;

    public void setUmpireModels(SceneObject obj1, SceneObject obj2) => umpireScriptRef.SetUmpireModel(obj1, obj2);

    /// <summary>The batsmen's figures, then their places in the playing eleven.</summary>
    public virtual void setStrikerAndNonStrikerID(int striker, int nonStriker, int strikerIdInEleven, int nonStrikerIdInEleven, bool changePlayer) =>
        mCoreBattingScript.SetStrikersId(striker, nonStriker, strikerIdInEleven, nonStrikerIdInEleven);

    public void setBatsmanID(int striker, int nonStriker) => mCoreBattingScript.SetBatsmanIDForTimeline(striker, nonStriker);

    public virtual void CEI_SetField() => coreFieldingScriptRef.SetFielderPositions();

    /// <summary>Readies both batsmen for the next ball; the striker goes back to his crease when told to.</summary>
    public virtual void ResetBatting(bool assignDefaultPosToBatsman) => mCoreBattingScript.resetBatting(assignDefaultPosToBatsman);

    public void CEI_SetBatsmanMovement(bool isAllowed) => mCoreBattingScript._AllowBatsmanMovement = isAllowed;

    public virtual int getThisBallRuns() => mRunScript.totalRuns;

    public void setThisBallRuns(int val) => mRunScript.totalRuns = val;

    public void runButtonCallback() => mRunScript.RunBtnCallBack();

    public void cancelRunButtonCallback() => mRunScript.CancelRunCallBack();

    public void diveButtonCallback() => mRunScript.diveButtonCallBack();
}
