/*
 * Builds a card on the given layer and moves it with a single tween, whose Pose works out place
 * and size from the elapsed part. As a child of the layer, the card goes when FlyIn destroys that
 * early.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.Presentation.Cards;

namespace Game.Home;

/// <summary>A card that the player has won: it comes to the middle of the screen, is seen there, and goes into his profile.</summary>
internal static class CardFlight
{
    private const float Seconds = 1.6f;
    private const float SeenFrom = 0.2f;
    private const float SeenUntil = 0.7f;
    private const float Smallest = 0.15f;
    private const float Largest = 1.3f;

    public static void Launch(int cardId, Vector2 from, Vector2 to, Widget layer)
    {
        // With an unknown id nothing flies.
        if (!ProfileManager.Instance.TryGetCrickterCardInfo(cardId, out var card))
            return;
        var ui = World.Current.Ui;
        var flier = ui.Templates.Get("FlyInCard").Create<Widget>(layer.Object);
        flier.Object.GetComponentInChildren<UiCricketerCard>()!.SetInfo(card);
        ui.UpdateLayout();
        // Places the card at its start before the tween first runs.
        Pose(0);
        Tween.Start(flier.Object, Seconds, Pose, Clocks.Screen).Ease(Ease.Linear).Then(flier.Object.Destroy);

        void Pose(float part)
        {
            var come = Ease.OutQuad(Math.Min(1, part / SeenFrom));
            // Of 1.6 seconds, the card comes for 0.32, rests until 1.12 and then leaves. At part
            // 0.85 gone is 0.5, so the scale is halfway, 0.725.
            var gone = Ease.InOutQuad(Math.Max(0, part - SeenUntil) / (1 - SeenUntil));
            flier.ScreenPosition = Vector2.Lerp(Vector2.Lerp(from, ui.Size / 2, come), to, gone);
            flier.Scale = new Vector2(float.Lerp(Smallest, Largest, come - gone));
        }
    }
}
