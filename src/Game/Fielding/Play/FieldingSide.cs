using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>The eleven in the field: who bowls, who keeps, and where the other nine stand.</summary>
internal sealed class FieldingSide
{
    public const int Eleven = 11;

    private readonly CoreEngineInterfaceScript engine;
    private readonly Traffic traffic = new();
    private readonly List<Fielder> outfielders = new(Eleven);
    private readonly Vector3[] PrevFielderPos = new Vector3[Eleven];
    private readonly Vector3[] setField = new Vector3[FieldPresetData.Fielders];
    private (int Bowler, int Keeper) placedFor = (-1, -1);

    public FieldingSide(SceneObject[] figures, CoreEngineInterfaceScript engine)
    {
        this.engine = engine;
        All = [.. figures.Select((figure, id) => new Fielder(id, figure, traffic))];
    }

    public Fielder[] All { get; }

    /// <summary>Who neither bowls nor keeps, by rising id.</summary>
    public List<Fielder> Outfielders => outfielders;

    public Fielder Bowler => All[engine.bowlerId];

    public Fielder Keeper => All[engine.wicketKeeperId];

    /// <summary>Bowler or keeper has changed since the field was set.</summary>
    public bool HasChanged => placedFor != (engine.bowlerId, engine.wicketKeeperId);

    /// <summary>Of two who are as near, the later one.</summary>
    public static Fielder? Nearest(IReadOnlyList<Fielder> men, Vector3 place, Fielder? except = null)
    {
        var (nearest, shortest) = (default(Fielder), float.PositiveInfinity);
        for (var index = 0; index < men.Count; index++)
            if (men[index] != except && Turf.Between(men[index].Place, place) is var way && way <= shortest)
                (nearest, shortest) = (men[index], way);
        return nearest;
    }

    public void SetField(Vector3[] places)
    {
        placedFor = (engine.bowlerId, engine.wicketKeeperId);
        places.CopyTo(setField, 0);
        outfielders.Clear();
        foreach (var man in All)
        {
            man.Figure.IsActive = true;
            man.Attention.Relax();
            man.Animator.SetBool("tempFielderChasing", false);
            man.Animator.SetBool("directhitappeal", false);
            if (man != Bowler && man != Keeper && outfielders.Count < places.Length)
                outfielders.Add(man);
        }
        for (var slot = 0; slot < outfielders.Count; slot++)
            Put(outfielders[slot], places[slot]);
        SendToMark(Bowler);
        Keeper.Act(Fielder.Ready);
        Keeper.Figure.Transform.Position = Keeper.Figure.Transform.Position with { Y = engine.fielderY };
        engine.mWicketKeeperScript.SetKeeperPosition();
    }

    /// <summary>The bowler is about to run in. A replay begins with everybody where he stood for the ball itself.</summary>
    public void TakePlaces()
    {
        if (HasChanged)
            SetField(setField);
        foreach (var man in outfielders)
        {
            PrevFielderPos[man.Id] = engine.isReplayOn ? PrevFielderPos[man.Id] : setField[outfielders.IndexOf(man)];
            Put(man, PrevFielderPos[man.Id]);
        }
        Sense();
    }

    /// <summary>The match flow takes the figures over: nobody is left running on the spot or staring at a ball.</summary>
    public void Rest()
    {
        foreach (var man in All)
        {
            man.Attention.Relax();
            if (man.IsMoving)
                man.Act(Fielder.AtEase);
        }
    }

    /// <summary>Notes where everybody on the ground is in this tick.</summary>
    public void Sense()
    {
        traffic.Clear();
        foreach (var man in All)
        {
            man.Sense();
            traffic.Add(man.Figure.Transform.LocalPosition);
        }
        traffic.Add(new Vector3(0, 0, Pitch.StumpsZ));
        traffic.Add(new Vector3(0, 0, -Pitch.StumpsZ));
        Avoid(engine.mCoreBattingScript.GetStrikerBatsman());
        Avoid(engine.mCoreBattingScript.GetNonStrikerBatsman());
        Avoid(engine.umpireScriptRef.umpireObj);
        Avoid(engine.umpireScriptRef.legUmpireObj);
    }

    /// <summary>The eyes of the nine follow that; none frees them.</summary>
    public void Watch(Transform? what)
    {
        foreach (var man in outfielders)
            man.Attention.lookObj = what;
    }

    private void Avoid(SceneObject? figure)
    {
        if (figure != null)
            traffic.Add(figure.Transform.LocalPosition);
    }

    private void Put(Fielder man, Vector3 place) => man.PutAt(place with { Y = engine.fielderY }, Turf.Striker, Fielder.AtEase);

    private void SendToMark(Fielder bowler)
    {
        bowler.Act("bowlerIdle");
        if (engine.mCoreBowlingScript.bowlerObj == bowler.Figure)
            engine.mCoreBowlingScript.setBowlingSideInTrigger();
    }
}
