using Framework.Ui;

namespace Game.Tournaments;

/// <summary>A page of the tournament's menu with a tab for each group, and one for the super series.</summary>
public abstract class StagePanel : Component
{
    /// <summary>A group's tab has the group's number.</summary>
    public Choices _HeaderTabs = null!;

    protected static TournamentScheduler Cup => TournamentScheduler.Instance;

    protected static int TableCount => Cup.data.totalGroups + (Cup.HasSuperSeries() ? 1 : 0);

    /// <summary>The table in which it is being decided.</summary>
    protected static int CurrentTable => Cup.HasReached(TournamentStage.SuperSeries) ? Cup.data.totalGroups : Cup.Tables.GetGroupOfTeam(Cup.data.userTeam);

    public abstract void OnToggleClick(int tab);

    protected void InitializeToggleGroup(IEnumerable<string> labels, int chosen)
    {
        var texts = labels.ToArray();
        foreach (var (index, tab) in _HeaderTabs.Toggles.Index())
        {
            tab.Object.IsActive = index < texts.Length;
            tab.Object.GetComponentInChildren<Label>()!.Text = texts.ElementAtOrDefault(index) ?? "";
        }
        _HeaderTabs.SetWithoutTelling(chosen);
        OnToggleClick(chosen);
    }
}
