using System.Numerics;
using Framework.Animation;
using Game.Engine;

namespace Game.Fielding;

/// <summary>
/// A close run-out once more for the third umpire, always at the striker's end: very slowly, up to a still picture of
/// the bails coming off. In that picture the bat is exactly as far as it was when the wicket was really broken.
/// </summary>
internal sealed class RunOutReplay(CoreEngineInterfaceScript engine)
{
    private const float Pace = 0.13f;

    // In seconds of the real thing: how much is shown, and how long before its end the bails are hit.
    private const float Shown = 0.27f;
    private const float BailsFly = 0.06f;

    // The moment in each clip that the still picture shows.
    private const float RunIsJudgedAt = 0.27f;
    private const float DiveIsJudgedAt = 0.33f;
    private const float TakeIsJudgedAt = 0.6f;

    private const float Lane = 1.9f;
    private const float ThrowSpeed = 14;
    private const float OutOfSight = 10000;

    private static readonly StumpSpot Spot = StumpSpot.For(-1, Vector3.Zero);

    private Animator? batsman;
    private Animator? receiver;
    private float time;

    public void Begin()
    {
        var (running, keeping) = (engine.mRunScript, engine.mWicketKeeperScript);
        engine.mThirdUmpireDecisionOut = engine.ballPhysicsScriptRef.runOut;
        engine.mInitThirdUmpire = keeping.dontShowReplay = true;
        engine.coreCameraScriptRef.setThirdUmpireReplay();
        engine.wicketsObj.resetWickets();

        var keeper = engine.coreFieldingScriptRef.fielders[engine.wicketKeeperId].Transform;
        keeper.Place(keeper.Position with { Y = OutOfSight }, keeper.Rotation);
        receiver = keeping.getCurrentFielderObj()?.GetComponent<Animator>();
        batsman = engine.mCoreBattingScript.battingTeam.ElementAtOrDefault(running.runOutPlayerId)?.GetComponent<Animator>();
        if (receiver == null || batsman == null)
            return;
        time = 0;
        receiver.Transform.Place(Spot.Place, Quaternion.Identity);
        receiver.HasRootMotion = false;
        Show(receiver, "RunOutReplayThirdUmpire", TakeIsJudgedAt - Shown);
        PlaceBatsman(batsman, running.AppealedAgainst, running.diveActive);
        SetPace(Pace);
    }

    public void Tick(float seconds)
    {
        if (receiver == null || batsman == null || time >= Shown)
            return;
        time += seconds * Pace;
        var ball = engine.ballPhysicsScriptRef;
        var arrivesIn = Receiver.RunOutTakeLeads - (TakeIsJudgedAt - Shown + time);
        if (arrivesIn > 0)
            ball.Carry(Spot.TakesAt + new Vector3(0, 0.2f, 1) * (arrivesIn * ThrowSpeed));
        else
            ball.PutInto(receiver.Object.FindChild("RightHandBallPos"));
        if (time >= Shown - BailsFly)
            engine.mWicketKeeperScript.playWicketAnim(0);
        if (time >= Shown)
            SetPace(0);
    }

    public void End()
    {
        if (receiver == null)
            return;
        SetPace(1);
        receiver = batsman = null;
    }

    private static void Show(Animator figure, string state, float seconds) => figure.CrossFade(state, 0, seconds / figure.States.Find(state).Seconds);

    private static void PlaceBatsman(Animator figure, float reach, bool dives)
    {
        var (state, judgedAt) = dives ? ("DiveOutReplayThirdUmpire", DiveIsJudgedAt) : ("RunOutReplayThirdUmpire", RunIsJudgedAt);
        var clip = figure.States.Find(state).Clip;
        var facing = Transform.Turn(0, 180, 0);
        figure.Transform.Place(Vector3.Zero, facing);
        figure.Watched = null;
        Show(figure, state, judgedAt);
        var ahead = clip.TravelAt(judgedAt).Z - clip.TravelAt(judgedAt - Shown).Z - (figure.Marker("bottom")?.Position.Z ?? 0);
        figure.Transform.Place(new Vector3(Lane, 0, ahead - reach), facing);
        figure.HasRootMotion = true;
        Show(figure, state, judgedAt - Shown);
    }

    private void SetPace(float pace)
    {
        receiver?.Speed = pace;
        batsman?.Speed = pace;
        engine.wicketsObj.Pace = pace;
    }
}
