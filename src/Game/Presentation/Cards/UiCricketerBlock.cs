using System.Globalization;
using System.Numerics;
using Framework.Ui;

namespace Game.Presentation.Cards;

/// <summary>One place of a batting order: its number, who stands there, and how fresh he is.</summary>
public sealed class UiCricketerBlock : Component, IPointerTarget
{
    private const int Nobody = -1;

    public Panel mBlockImg = null!;
    public Label _OrderNumber = null!;
    public Label _CricketerName = null!;
    public Label _CricketerStamina = null!;
    public Picture _StaminaImg = null!;

    private ILineUpScreen? mUiSelectionScreen;

    public bool mIsCloneBlock { get; private set; }

    public CricketerCard? mCricketerCard { get; private set; }

    public int mBlockId { get; private set; }

    public int mOrderNo { get; private set; }

    public int mStamina { get; private set; } = Nobody;

    private static Theme Theme => World.Current.Ui.Theme;

    private ILineUpScreen? Listener => mUiSelectionScreen is { IsAllowUserInput: true } screen ? screen : null;

    public void SetData(bool isCopy, ILineUpScreen screen, CricketerCard? card, int blockId, int orderNo = -1, BoxStyle? stripe = null)
    {
        (mIsCloneBlock, mUiSelectionScreen, mCricketerCard, mBlockId) = (isCopy, screen, card, blockId);
        (_CricketerName.Text, _StaminaImg.Object.IsActive) = (card?.pCricketer?._Name ?? "", card != null);
        SetCricketerStamina(card?.pCurrentStamina ?? Nobody);
        Update_OrderNo_Color(orderNo, stripe);
    }

    public void SetCricketerStamina(int stamina)
    {
        mStamina = stamina;
        _CricketerStamina.Text = stamina < 0 ? "" : stamina.ToString(CultureInfo.InvariantCulture);
        _OrderNumber.Colour = _CricketerName.Colour = _CricketerStamina.Colour = Theme.Colour(stamina == 0 ? "red" : "white");
        _StaminaImg.Tint = Theme.Colour(stamina == 0 ? "red" : "saffron");
    }

    /// <param name="orderNo">Below 0: number and stripe go by its place in the list.</param>
    public void Update_OrderNo_Color(int orderNo, BoxStyle? stripe = null)
    {
        var place = Transform.Parent?.Children.ToList().IndexOf(Transform) ?? 0;
        mOrderNo = orderNo < 0 ? place + 1 : orderNo;
        _OrderNumber.Text = mOrderNo.ToString(CultureInfo.InvariantCulture);
        mBlockImg.Box = orderNo >= 0 && stripe != null ? stripe : Theme.Box(place % 2 == 0 ? "cards-block-even" : "cards-block-odd");
    }

    public void OnSelectCricketer() => Listener?.OnSelectCricketer(this);

    public void PointerDown(Vector2 point)
    {
    }

    public void PointerMoved(Vector2 point)
    {
        if (new Rect(0, 0, mBlockImg.Size.X, mBlockImg.Size.Y).Contains(point))
            Listener?.OnDragCricketer(this);
        else
            Listener?.OnPointerExit(this);
    }
}
