/*
 * Opens the ladder of an event, turns to its second page and checks that the hundred ranks are
 * there and that the list has been scrolled to the player's own row. Rows are sorted by the rank
 * that they print, since the order in which they are found says nothing about their place.
 */
using Framework.Ui;
using Game.Events;
using Game.Launch;
using Game.Tests.Account;
using Game.Tests.Tournaments;

namespace Game.Tests.Events;

public sealed class EventBoardTests
{
    [Fact]
    public void It_has_every_rank_and_opens_at_the_players_own()
    {
        using var server = new OwnServer(new StandingClock { Now = new(2026, 3, 2, 20, 0, 0, TimeSpan.Zero) });
        using var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open("event-ladder");
        var screen = player.Await<UiEventLeaderBoard>();
        player.World.Tick(120);
        screen._Pages.Chosen = 1;
        player.World.Tick(120);

        var rows = player.All<EventBoardRow>().Where(static row => row._Row.Object.IsActive).OrderBy(RankOf).ToList();
        Assert.Equal(Enumerable.Range(1, 100), rows.Select(RankOf));
        var own = rows.FindIndex(static row => row._Row.IsMarked);
        // The index counts from 0, so the player must stand at rank 22 or lower; near the top his
        // row would be visible without scrolling, and the check below would prove nothing.
        Assert.True(own > 20, $"At rank {own + 1} he would be seen anyway.");
        var (list, seen) = (rows[own].Object.GetComponentInParents<ScrollView>()!, rows[own].GetComponent<Widget>()!);
        // The upper bound leaves room for the height of the row, so it must be visible in full.
        Assert.InRange(seen.PlaceIn(list).Y, 0, list.Size.Y - seen.Size.Y);
    }

    private static int RankOf(EventBoardRow row) => int.Parse(((Label)row._Row._Cells[0]).Text);
}
