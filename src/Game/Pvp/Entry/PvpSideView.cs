/*
 * Fills the view of one side from a team id and a line-up of cricketer ids. Show takes country and
 * flag from the team's row in the tables, powers and rating from PvpTeam, and hands those that
 * BestOf picks to rows of PvpBestMan.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>One side before a match: who plays, for which country, how strong it is, and its best five.</summary>
public sealed class PvpSideView : Component
{
    private const int Batters = 3;
    private const int Bowlers = 2;

    public Picture _Flag = null!;
    public Picture _Face = null!;
    public Label _Name = null!;
    public Label _Country = null!;
    public Label _Batting = null!;
    public Label _Bowling = null!;
    public Label _Rating = null!;
    public ProgressBar _Strength = null!;
    public Rows _Best = null!;

    private static StaticGameData Tables => StaticGameData.Instance;

    public void Show(string name, int teamId, int[] lineUp, string face = "")
    {
        var (team, power) = (Tables.mDist_PvpModeTeamData[teamId], PvpTeam.PowersOf(lineUp));
        _Name.Text = name;
        _Country.Text = team._DisplayName;
        _Flag.Source = "pictures/teams/" + team._FlagId;
        _Face.Source = PictureOf(face);
        _Batting.Text = power.Batting.InFigures();
        _Bowling.Text = power.Bowling.InFigures();
        var rating = PvpTeam.RatingOf(power.Batting, power.Bowling);
        _Rating.Text = rating.InFigures();
        // The rating as a share of the highest one: 750 of 1000 gives 0.75. The 1 prevents a
        // division by zero when the maximum is 0.
        _Strength.Amount = (float)rating / Math.Max(1, Tables.mPvpModeGlobalData._PvpModeTeamRatingMaxValue);
        _Best.Show(BestOf(lineUp), static (PvpBestMan view, Cricketer man) => view.Show(man));
    }

    /// <param name="face">Empty for who has none, as the player himself.</param>
    internal static string PictureOf(string face) => face.Length > 0 ? "pictures/rivals/" + face : "icons/player";

    // Bowlers first choose among themselves, then among all who don't keep wicket.
    private static IEnumerable<Cricketer> BestOf(int[] lineUp)
    {
        // OfType drops the nulls, so an id for which no cricketer is found only shortens the list.
        var eleven = lineUp.Select(static id => Tables.GetAllCricketerDataById(id, Match.GameMode.PVP)).OfType<Cricketer>().ToList();
        var batters = eleven.Where(static man => man._PlayingMode != Cricketer.Mode.BOWLER).OrderByDescending(static man => man._BaseBattingPower).Take(Batters).ToList();
        // True comes before false in descending order, so bowlers lead whatever their figures.
        // With one bowler in the line-up, the second place goes to the highest bowling power among
        // the others left.
        var bowlers = eleven.Except(batters).OrderByDescending(static man => man._PlayingMode == Cricketer.Mode.BOWLER).ThenByDescending(static man => man._BaseBowlingPower);
        return batters.Concat(bowlers.Take(Bowlers));
    }
}

public sealed class PvpBestMan : Component
{
    public Picture _Portrait = null!;
    public Picture _Trade = null!;
    public Label _Name = null!;

    /// <summary>
    /// When the player has no card of this cricketer, a new one is made just to set the portrait.
    /// </summary>
    internal void Show(Cricketer man)
    {
        (ProfileManager.Instance.GetCrickterCardInfo(man._CricketerId) ?? new CricketerCard(man._CricketerId)).SetCricketerImage(_Portrait);
        _Trade.Source = $"icons/trades/{man._PlayingMode}";
        // Takes the last word of the name; a single word stays whole.
        _Name.Text = man._Name.Split(' ')[^1];
    }
}
