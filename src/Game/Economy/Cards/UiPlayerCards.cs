using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Presentation.Cards;
using Game.Services;

namespace Game.Economy;

/// <summary>The collection: the cards that the player has, and those that he can still get.</summary>
public sealed class UiPlayerCards : ModeScreen
{
    private const int kNumberOfCellsPerRow = 6;

    public Choices _Tabs = null!;
    public PooledScrollRect _Cards = null!;
    public Label _Collected = null!;
    public ProgressBar _Progress = null!;
    public Label _Empty = null!;

    /// <summary>A card that is offered has a button under it.</summary>
    public float _OfferRowHeight;
    public float _OwnedRowHeight;

    private CardFace[] faces = [];

    public bool _IsOwnedCardTab { get; private set; } = true;

    protected override int Id => UiScreenID.SCREEN_PLAYERCARDS;

    private static ProfileManager Player => ProfileManager.Instance;

    public void OnTab(int tab) => OpenTab(isOwned: tab == 0);

    public void OnOwnedCard() => OpenTab(isOwned: true);

    public void OnAcquiredCard() => OpenTab(isOwned: false);

    public override void OnBack() => mUiHome.OnClickHome();

    protected override void Fill() => OnOwnedCard();

    // A message of the inbox brings its cards with the server's next list of what he owns.
    protected override void Enabled()
    {
        base.Enabled();
        Player.RegisterCardUpdateInInventoryStatus(OnOwnedCard);
        UserInventory.pInstance?.InventoryUpdated.Add(OnInventoryUpdated);
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (Player is not { IsAlive: true } player)
            return;
        EndNews();
        player.UnRegisterCardUpdateInInventoryStatus(OnOwnedCard);
        UserInventory.pInstance?.InventoryUpdated.Remove(OnInventoryUpdated);
    }

    private void OnInventoryUpdated(CallBacktype from, string? tag) => List();

    private void OpenTab(bool isOwned)
    {
        if (isOwned != _IsOwnedCardTab)
            EndNews();
        _IsOwnedCardTab = isOwned;
        _Tabs.SetWithoutTelling(isOwned ? 0 : 1);
        _Cards.ToTop();
        List();
        AnalyticsEvent.FBScreenEvents(isOwned ? "OwnedPlayerScreen" : "NotOwnedPlayerScreen", "CRICKETERCARD");
    }

    /// <summary>The dots stay while he looks at the list, and are gone when he comes back. A card that he has bought meanwhile is news again.</summary>
    private void EndNews()
    {
        foreach (var face in faces.Where(static face => face.IsOwned == face.Card.IsOwnedByUser()))
            face.MarkSeen();
    }

    private void List()
    {
        Player.mIsRequiredToUpdate = false;
        var (owned, all) = (Player.GetOwnedCricketerCards(), Player.pList_AllCard.Count);
        faces = [.. (_IsOwnedCardTab ? owned : Player.GetNotOwnedCricketerCards()).Select(static card => new CardFace(card, isOffered: true, showsBadges: true))];
        (_Collected.Text, _Progress.Amount) = (I2Utility.Format("KEY_CARDS_COLLECTED", owned.Length, all), owned.Length / (float)Math.Max(1, all));
        (_Empty.Object.IsActive, _Empty.Term) = (faces.Length == 0, _IsOwnedCardTab ? "KEY_CARDS_NONE" : "KEY_CARDS_ALL");
        _Cards._RowHeight = _IsOwnedCardTab ? _OwnedRowHeight : _OfferRowHeight;
        _Cards.Show((faces.Length + kNumberOfCellsPerRow - 1) / kNumberOfCellsPerRow,
            (row, index) => row.GetComponent<UiCricketerCellView>()!.SetData(faces, index * kNumberOfCellsPerRow));
    }
}
