using Game.App.Screens;

namespace Game.Data;

/// <summary>When no copy of a table can be used, the player is told and may have it read again.</summary>
internal sealed class LostTables(Component host, Action<ContentTable> readAgain)
{
    private readonly List<ContentTable> lostTables = [];

    public void OfferRetry(ContentTable table)
    {
        lostTables.Add(table);
        if (lostTables.Count == 1)
            host.StartTask(AskForRetry());
    }

    private IEnumerator<Wait> AskForRetry()
    {
        // The rest of its group is read in this tick, and one question does for all.
        yield return Wait.NextTick;
        yield return Wait.For(static () => DamageNotice.CanBeSeen);
        ContentTable[] lost = [.. lostTables];
        lostTables.Clear();

        var files = string.Join(", ", lost.Select(table => table.File + ".json").Distinct());
        Dialogs.Ask(
            "KEY_TABLES_LOST_TITLE", new("KEY_TABLES_LOST_BODY", files),
            ("KEY_PLAY_ANYWAY", null), ("KEY_RETRY", () => Array.ForEach(lost, readAgain)), suggested: 1);
    }
}
