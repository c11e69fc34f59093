using Framework.Ui;

namespace Game.Tournaments;

/// <summary>Says on the way to a list how many of its tournaments are open to the player, and whether one is new or under way.</summary>
public sealed class FamilyDoor : Component
{
    /// <summary>The number of the list's screen.</summary>
    public int _List;
    public Label _OpenCount = null!;
    public ProgressBar _OpenShare = null!;
    public SceneObject _New = null!;
    public SceneObject _UnderWay = null!;

    public static void ShowAll(Component screen)
    {
        foreach (var door in screen.Object.GetComponentsInChildren<FamilyDoor>())
            door.Show([.. TournamentKinds.OfList(door._List)]);
    }

    private void Show(TournamentType[] family)
    {
        var open = family.Count(static type => type.IsOwned || type.IsOpenedByRank);
        _OpenCount.Text = open == 0 ? I2Utility.Format("KEY_CUP_FIRST_OPENS", family.Min(static type => type.OpeningRank)) : I2Utility.Format("KEY_CUP_OPEN_COUNT", open, family.Length);
        _OpenShare.Amount = open / (float)Math.Max(1, family.Length);
        _New.IsActive = family.Intersect(ProfileManager.Instance.GetRecentlyUnlockedTournaments()).Any();
        _UnderWay.IsActive = family.Intersect(ActiveTournaments.All).Any();
    }
}
