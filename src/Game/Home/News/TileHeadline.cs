using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The latest news of a mode on its tile: who plays, and how long still.</summary>
public sealed class TileHeadline : Component
{
    public SceneObject _Live = null!;
    public Countdown _Time = null!;
    public Rows _Sides = null!;

    /// <param name="news">None for a mode that has told nothing.</param>
    /// <param name="whenOver">Is called once, when its time has come.</param>
    public void Show(ModeNews? news, Action whenOver)
    {
        Object.IsActive = news != null;
        if (news == null)
            return;
        _Live.IsActive = news.When == ModeNews.Stage.Running && news.FlagIds.Count > 0;
        TimeLeft.Show(_Time, news, whenOver, isRunningSeen: _Live.IsActive);
        _Sides.Show(news.FlagIds, static (Picture badge, string flag) => ResourceManager.Instance.SetSprite("atlas_teamlogo", "atlas_teamlogo", flag, badge));
    }
}
