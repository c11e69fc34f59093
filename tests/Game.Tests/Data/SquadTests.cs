/*
 * Goes through the teams of the quick match and checks their squads against the tables, the kits
 * and the badge pictures. The store holds one squad at a time, so a team's file has to be set
 * before its cricketers are read. Broken rules are gathered as sentences and reported together at
 * the end. A second test puts all squads in one list, to find ids and names used twice.
 */
using Framework.Stores;
using Game.Data;
using Game.Match;

namespace Game.Tests.Data;

/// <summary>Every team can take the field: whoever adds one is told here what is missing.</summary>
public class SquadTests
{
    /// <summary>
    /// Both the least size of a squad and the exact size of the side that plays.
    /// </summary>
    private const int Eleven = 11;
    private const int EnoughBowlers = 6;

    // Below this a cricketer bowls only when nobody else can.
    private const int BowlerFrom = 100;

    private static readonly string[] Powers = ["Legend", "Rare", "Uncommon", "Common", "Bowler"];

    [Fact]
    public void Every_side_has_what_a_match_asks_of_it()
    {
        using var tables = GameTables.WithEverythingRead();
        var kits = File.ReadAllText(ContentFolder.PathOf("figures/kits.json"));
        var faults = new List<string>();
        foreach (var team in tables.Store.GetAllTeamsInfo(GameMode.QUICK_MATCH)!.Values)
        {
            // Must come before the squad is read, or the checks below would see the cricketers of
            // the team before.
            tables.Store.SetUserGlobalCricketersData(team._SquadFileName);
            var squad = tables.Store.GetUserGlobalCricketersData();
            var eleven = team.GetCricketerList();

            Check(squad.Count >= Eleven && team._TotalPlayerList.Length == squad.Count, "lists its whole squad");
            Check(eleven.Length == Eleven && eleven.Distinct().Count() == Eleven, "has an eleven");
            // The squad includes the eleven, so two keepers in it mean one in reserve.
            Check(eleven.Count(IsKeeper) == 1 && squad.Count(IsKeeper) >= 2, "has one keeper in the eleven and another beside it");
            // Six at the least, counted in the eleven alone; bowlers left out of it don't help.
            Check(eleven.Count(player => player._BaseBowlingPower >= BowlerFrom) >= EnoughBowlers, "has six who can bowl");
            Check(squad.DistinctBy(player => player._JerseyNumber).Count() == squad.Count, "has a number for each");
            // The quotes are part of the search, so an id that is only a piece of a longer one
            // isn't taken for a match.
            Check(kits.Contains($"\"{team._JersyId}\"", StringComparison.Ordinal), "has a kit");
            Check(File.Exists(ContentFolder.PathOf($"pictures/teams/{team._FlagId}.svg")), "has a badge");

            foreach (var player in squad)
            {
                // Only international teams need cricketers of their own country. The power must be
                // one of the five for everybody.
                Check((player._Nationality == team._DisplayName || team._TeamType != (int)TeamType.International) && Powers.Contains(player._ZonePower), $"knows {player._Name}'s country and power");
                // From a bowling power of 100 a cricketer needs three deliveries. Below that one
                // is still needed, since he may have to bowl when nobody else can.
                Check(player._DeliverIDs.Length >= (player._BaseBowlingPower >= BowlerFrom ? 3 : 1), $"lets {player._Name} bowl");
                // The lookup takes the bowling hand as well, so an id that exists only for the
                // other hand is a fault.
                Check(player._DeliverIDs.All(id => tables.Store.GetDeliveryDataList(id, player._BowlingHand) != null), $"gives {player._Name} balls that exist");
            }

            // Notes a fault instead of failing at once, so that one run lists all that a new team
            // lacks.
            void Check(bool holds, string what)
            {
                if (!holds)
                    faults.Add($"{team._DisplayName}: not true that it {what}");
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void No_two_cricketers_share_an_id_or_a_name()
    {
        using var tables = GameTables.WithEverythingRead();
        var everybody = new List<Cricketer>();
        foreach (var team in tables.Store.GetAllTeamsInfo(GameMode.QUICK_MATCH)!.Values)
        {
            tables.Store.SetUserGlobalCricketersData(team._SquadFileName);
            // Copied into a list of its own, because the next round sets another squad in the
            // store.
            everybody.AddRange(tables.Store.GetUserGlobalCricketersData());
        }
        Assert.DoesNotContain(everybody.CountBy(player => player._CricketerId), id => id.Value > 1);
        Assert.DoesNotContain(everybody.CountBy(player => player._Name), name => name.Value > 1);
        // Id 1 is tied to one cricketer, so renumbering the rosters fails here even when the ids
        // stay unique.
        Assert.Equal("Ravlo Kolvane", everybody.Single(player => player._CricketerId == 1)._Name);
    }

    private static bool IsKeeper(Cricketer player) => player._PlayingMode == Cricketer.Mode.WICKET_KEEPER;
}
