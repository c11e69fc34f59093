namespace Game.Presentation.Characters;

/// <summary>The star's figure, which screens and cut-scenes also show with and without his helmet.</summary>
public sealed class HeroCricketerCharacter : CricketCharacter
{
    public HelmentDetail _HelmetDetail = new();

    /// <summary>The hair that the helmet hides.</summary>
    internal SceneObject? Hair;

    public HelmentDetail pHelmetDetail => _HelmetDetail;

    public SceneObject? pHeadWithHelmetGO => _HelmetDetail._HeadWithHelmetGO;

    public int pHelmetMaterialIndex => _HelmetDetail._HelmetMaterialIndex;

    public void ActivateHelmet() => ShowHelmet(true);

    public void DeactivateHelmet() => ShowHelmet(false);

    private void ShowHelmet(bool isShown)
    {
        pHeadWithHelmetGO?.IsActive = isShown;
        Hair?.IsActive = !isShown;
    }

    public sealed class HelmentDetail
    {
        public SceneObject? _HeadWithHelmetGO;
        public int _HelmetMaterialIndex;
    }
}
