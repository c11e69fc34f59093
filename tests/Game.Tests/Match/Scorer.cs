using Framework;
using Game.Data;
using Game.Match;

namespace Game.Tests.Match;

/// <summary>An innings of one side of eleven against another, entered ball by ball. Cricketers 1 to 11 bat, 21 to 31 bowl.</summary>
internal sealed class Scorer
{
    public const int FirstBowler = 21;

    public Scorer(int players = 11, GameMode mode = GameMode.QUICK_MATCH)
    {
        _ = new World();
        Card = new ScoreCard(
            new BattingLineup(aTeam: Team("Batter", 1, players)),
            new BowlingLineup(mode, Team("Fielder", FirstBowler, 11), FirstBowler),
            mode);
    }

    public ScoreCard Card { get; }

    public Matchscore Score => Card.mScore;

    public int Striker => Card.mBattingLineup._BatsManOnStrike.mAssignedCricketer._CricketerId;

    public int NonStriker => Card.mBattingLineup._BatsManNonStrike.mAssignedCricketer._CricketerId;

    public int CameInLast => Card.mSavedBallList[^1]._NextLoadedBatsmanCricketerID;

    public BatsMan Batsman(int id) => Card.mBattingLineup.GetBatsmanUsingCricketerID(id)!;

    public Bowler Bowler(int id) => Card.mBowlingLineup._ListBowler.Single(bowler => bowler.mAssignedCricketer._CricketerId == id);

    /// <summary>Enters balls; a dismissal brings in the next of the order, a finished over the next bowler.</summary>
    public Scorer Enter(params BallResultParameterStruct[] balls)
    {
        foreach (var ball in balls)
        {
            Card.UpdateScore(ball);
            if (ball._Isout)
                Card.mBattingLineup.GetNextBatsman();
        }
        return this;
    }

    /// <summary>Enters a ball with all that a record of a match tells: who bowled it and who came in after it.</summary>
    public void Play(BallResultParameterStruct ball, int bowler, int cameIn)
    {
        Card.mBowlingLineup.SetBowler(bowler);
        Card.UpdateScore(ball);
        if (ball._Isout)
            Card.SetBatsmanOutLogic(cameIn);
    }

    public static TeamDataContainer Team(string name, int firstId, int players) =>
        TeamDataContainer.Of(name, [.. Enumerable.Range(0, players).Select(place => new Cricketer
        {
            _CricketerId = firstId + place,
            _Name = $"{name} {place + 1}",
            _PlayingMode = Cricketer.Mode.ALL_ROUNDER,
            _BaseBowlingPower = 100 - place,
        })]);
}
