namespace Game.Tournaments;

/// <summary>Says on a film's button what a press will do.</summary>
public sealed class PauseIcon : Component
{
    public SceneObject playImage = null!;
    public SceneObject pauseImage = null!;

    public void Show(bool isPaused) => (playImage.IsActive, pauseImage.IsActive) = (isPaused, !isPaused);
}
