namespace Game.Engine;

/// <summary>Sits on the bowler's wicket. In the nets one stump is enough to mark his end.</summary>
public sealed class ChangeStump : Component
{
    private const int MiddleStump = 1;

    protected override void Started()
    {
        if (!ModeRules.Of(ProfileManager.Instance.mCurrGameMode).IsInNets)
            return;
        for (var piece = 0; piece < Transform.Children.Count; piece++)
            Transform.Children[piece].Object.IsActive = piece == MiddleStump;
    }
}
