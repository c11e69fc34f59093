using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;

namespace Game.Fielding;

/// <summary>The fielding side's appeals, celebrations and encouragement. None of it touches play.</summary>
internal sealed class FieldReactions(FieldingSide side)
{
    private const string Appeal = "appeal_type2";
    private const string Applause = "cheer01";
    private const float AppealsWithin = 30;

    /// <summary>Each is this much further into his movement than the one before, so that they are no chorus line.</summary>
    private const float Stagger = 0.05f;

    private const float CheersAfter = 5;
    private const float RestsAfterCheer = 3;
    private const float CheersFrom = 22;

    private static readonly string[] Celebrations = ["celebration_type_01", "celebration_type_02"];
    private static readonly string[] AtWicket = [.. Celebrations, .. Celebrations, Applause];

    private float cheeringTimer;

    private static RandomSource Chance => World.Current.ShowRandom;

    public void Celebrate(int skipFielderId)
    {
        foreach (var man in side.All)
            if (man.Id != skipFielderId)
                man.Gesture(man == side.Keeper || Turf.IsInCordon(man.Place) ? Appeal : Chance.Pick(Celebrations));
    }

    public void AppealForLbw()
    {
        foreach (var man in side.All)
            if (man != side.Bowler && Turf.FromCentre(man.Place) < AppealsWithin)
                man.Gesture(Appeal, Stagger * man.Id);
    }

    /// <param name="thrower">He finishes his throw first, and who backs it up his run.</param>
    public void AppealForRunOut(Fielder? thrower)
    {
        foreach (var man in side.Outfielders)
            if (Turf.FromCentre(man.Place) < AppealsWithin && !man.IsMoving && !(man == thrower && man.IsBusy))
                man.Gesture(Appeal);
    }

    public void ApplaudThrow(Fielder? thrower, Fielder? backer)
    {
        foreach (var man in side.Outfielders)
            if (man != thrower && man != backer && !man.IsBusy)
                man.Gesture(Applause, Stagger * man.Id);
    }

    public void HearVerdict(CEI_UMPIRE_GAMESTATES verdict)
    {
        if (verdict is not (UMPIRE_OUT or UMPIRE_FOUR or UMPIRE_SIX or UMPIRE_THIRD_UMPIRE or UMPIRE_NOBALL or UMPIRE_WIDEBALL))
            return;
        foreach (var man in side.All)
            if (man != side.Bowler)
                man.Act(verdict == UMPIRE_OUT ? Chance.Pick(AtWicket) : Applause, Stagger * man.Id);
    }

    /// <summary>Between balls, now and then, somebody in the ring claps his bowler on.</summary>
    public void KeepSpiritsUp(float seconds)
    {
        cheeringTimer += seconds;
        if (cheeringTimer <= CheersAfter)
            return;
        foreach (var man in side.Outfielders)
            if (Turf.FromCentre(man.Place) is > CheersFrom and var far && far < Chance.Range(30, 40) && Chance.Range(0, 2) == 0)
            {
                man.Gesture(Applause);
                cheeringTimer = -RestsAfterCheer;
                return;
            }
    }
}
