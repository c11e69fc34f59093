using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>A table of the innings that any screen can carry: it fills itself whenever it is shown in a match.</summary>
public abstract class InningsTable : Component
{
    public TeamHeading _TableHeading = null!;
    public TableView _InningsRows = null!;

    protected override void Enabled()
    {
        if (World.Current.Scenes.FindFirst<GameManager>()?.mGamePlay is { mScoreCard: not null } match)
            Reset(match);
    }

    protected abstract void Reset(GamePlayBase match);
}
