using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Shows the sum of one or more kinds of news on the widget that it stands in, and nothing while there is none.</summary>
public sealed class UiBadge : Component
{
    private const int MostShown = 99;

    public SceneObject _BageSprite = null!;
    public Label? _BageText;

    private UiBadgeManager.BADGE_TYPE[] kinds = [];

    /// <summary>For a template that knows its one kind.</summary>
    public UiBadgeManager.BADGE_TYPE _Type
    {
        set => kinds = [value];
    }

    public void Follow(params UiBadgeManager.BADGE_TYPE[] types)
    {
        kinds = types;
        Recount();
    }

    protected override void Enabled()
    {
        Recount();
        UiBadgeManager.OnBadgeUpdate.Add(OnBadgeUpdate);
    }

    protected override void Disabled() => UiBadgeManager.OnBadgeUpdate.Remove(OnBadgeUpdate);

    private void OnBadgeUpdate(UiBadgeManager.BADGE_TYPE type, int count)
    {
        if (kinds.Contains(type))
            Recount();
    }

    private void Recount()
    {
        var count = kinds.Sum(UiBadgeManager.Instance.ChkForBadge);
        _BageSprite.IsActive = count > 0;
        _BageText?.Text = count > MostShown ? $"{MostShown}+" : $"{count}";
    }
}
