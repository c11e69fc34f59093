using Framework;

namespace Game.Fielding;

/// <summary>The two umpires and their signals.</summary>
public sealed partial class Umpire : Component
{
    public SceneObject? umpireObj;
    public SceneObject? legUmpireObj;

    public void SetUmpireModel(SceneObject main, SceneObject leg) => (umpireObj, legUmpireObj) = (main, leg);
}
