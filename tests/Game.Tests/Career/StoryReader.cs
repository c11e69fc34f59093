using Framework.Input;
using Framework.Stores;
using Game.App.Scenes;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Home;
using Game.Launch;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Career;

/// <summary>A player of the star's story. His game can be ended and begun again on the same data.</summary>
public abstract class StoryReader : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private Framework.World? world;

    protected static ProfileManager Player => ProfileManager.Instance;

    protected static UiLegendaryTimeline Timeline => Find<UiLegendaryTimeline>()!;

    public void Dispose()
    {
        End();
        BackgroundWriter.Finish();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Begins the game, at home.</summary>
    /// <param name="level">At the first start: makes him a veteran of that level.</param>
    protected void Begin(int? level = null, int wins = 0)
    {
        End();
        world = Startup.CreateWorld(seed: 3, folder);
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        if (level is { } reached)
            Veteran.Make(reached);
        StagedStory.Win(wins);
        AwaitHome();
    }

    protected static void OpenTimeline()
    {
        UiHome.Current!.OnClickLegendary();
        AwaitTimeline();
    }

    protected static void AwaitTimeline()
    {
        Until(static () => Find<UiLegendaryTimeline>() is { IsReady: true } && Framework.World.Current.Scenes.Find(SceneNames.Loading) == null);
        Until(static () => !Timeline._Blocker.IsActive);
        Pass(0.5);
    }

    /// <summary>With the arrow keys, as fast as they can be pressed.</summary>
    protected static T GoTo<T>(int set, int item)
        where T : TimelineCard
    {
        var steps = LegendaryDetails.All().IndexOf(new(set, item)) - Timeline._Timeline.Page;
        for (var step = 0; step < Math.Abs(steps); step++)
            Press(steps < 0 ? Key.Left : Key.Right);
        Pass(0.5);
        Assert.Equal((set, item), (Timeline.Centred.Details._SetIndex, Timeline.Centred.Details._SetItemIndex));
        return (T)Timeline.Centred.Card;
    }

    protected static void Enter()
    {
        Press(Key.Enter);
        Pass(0.4);
    }

    private void End()
    {
        if (world == null)
            return;
        GWManager.instance.IsUnplugged = false;
        Startup.End(world);
    }
}
