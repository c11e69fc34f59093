/*
 * Stores the scoring shots of an innings as JSON and shows them in the scene with a camera of
 * their own. WagonDataHolder feeds AddWheelData during play, and FollowCard trims the shots to the
 * balls on the card. For display, ShowWagonWheel picks the shots and raises the camera, then
 * DrawWheel lays the arcs and sends the camera overhead. NameSides and GetRunCount build on what
 * ShowWagonWheel has set, so they come after it.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Game.Match;
using Game.Modes;
using Game.Presentation.Cameras;

namespace Game.MatchScreens;

/// <summary>Keeps the scoring shots of the innings, and draws them over the ground. It goes by the screen's clock: the match is paused meanwhile.</summary>
public sealed class WagonWheelController(GamePlayFullMatch match) : Component
{
    private const float RisesIn = 0.5f;
    private const float StaysInFront = 2;
    private const float GoesOverheadIn = 1;
    private const float LabelSize = 7;

    private static readonly CameraPose Low = new(new(0, 15, 65), new(13, 180, 0), 60);
    private static readonly CameraPose Front = new(new(0, 90, 100), new(45, 180, 0), 60);
    private static readonly CameraPose Top = new(new(0, 112, 100), new(58, 180, 0), 60);

    /// <summary>Seen from the bowler's end, +x is on the left.</summary>
    private static readonly Vector3 LeftLabel = new(52, 4, -24);

    private WagonWheelDataHolder? mWagonWheelDataHolder;
    private List<WagonData> mWagonDataList = [];

    /// <summary>All that is drawn hangs under it; none while nothing is shown.</summary>
    private SceneObject? drawing;
    private bool mIsDataSetSuccess;

    public static WagonWheelController? Instance => World.Current.Scenes.FindFirst<WagonWheelController>();

    private static OfflineModeProfileData Store => OfflineModeProfileData.Instance;

    private Camera UserCamera => match.pGameManagerRef.mCoreEngineRef.coreCameraScriptRef.userControlCamera!;

    /// <summary>
    /// The first innings of a match in which the player bats and bowls is told apart in the key, so
    /// the second doesn't share its record.
    /// </summary>
    public string GetSeriesID() =>
        match.Slot.WagonWheelKey(isFirstOfTwo: match.pCurrMatchData is { _gamePlayMode: GamePlayMode.BOTH, _matchInning: Inning.FIRST });

    /// <summary>
    /// The store is read on the first call only. Later calls give the same object, so a change to
    /// it is kept only once SaveWagonWheelDataHolder has run.
    /// </summary>
    public WagonWheelDataHolder GetWagonWheelDataHolder() => mWagonWheelDataHolder ??= WagonWheelDataHolder.Read(Store.GetWagonWheelData(GetSeriesID()));

    public void SaveWagonWheelDataHolder() => Store.SetWagonWheelData(JsonHelper.RecordToJson(GetWagonWheelDataHolder()), GetSeriesID());

    public void AddWheelData(int cricketerId, WagonData shot)
    {
        GetWagonWheelDataHolder().Add(cricketerId, shot);
        SaveWagonWheelDataHolder();
    }

    /// <param name="cricketerId">0 for the whole side.</param>
    public List<WagonData> GetWagonDatOfCricketer(int cricketerId) => GetWagonWheelDataHolder().ShotsOf(cricketerId);

    /// <summary>
    /// Counts in the list that ShowWagonWheel chose last, not in the whole innings. Other values,
    /// such as 5, give 0 although their arcs are drawn.
    /// </summary>
    public int GetRunCount(int run) => run is 1 or 2 or 3 or 4 or 6 ? mWagonDataList.Count(shot => shot._Run == run) : 0;

    /// <summary>The camera is up and the arcs are growing.</summary>
    public bool GetDataSetStatus() => mIsDataSetSuccess;

    public void ShowWagonWheel(int cricketerId)
    {
        // The old drawing has to go before a new one takes its field, or nothing would be left to
        // destroy it by. This also takes the data status back to false until the new arcs are
        // laid.
        ClearWagonWheel();
        mWagonDataList = GetWagonDatOfCricketer(cricketerId);
        drawing = new SceneObject("Wagon wheel", Object);
        // The camera is placed before it is switched on, so it doesn't show the pose in which it
        // was last left.
        UserCamera.Transform.Place(Low.Position, Low.Turn);
        UserCamera.FieldOfView = Low.FieldOfView;
        UserCamera.Object.IsActive = true;
        MoveCamera(Low, Front, RisesIn).Then(DrawWheel);
    }

    /// <summary>Writes the names of the two halves of the field onto them.</summary>
    public void NameSides(string left, string right)
    {
        foreach (var (words, place) in (ReadOnlySpan<(string, Vector3)>)[(left, LeftLabel), (right, LeftLabel with { X = -LeftLabel.X })])
        {
            // Hung under the drawing, the labels vanish with it in ClearWagonWheel.
            var label = new SceneObject(words, drawing);
            label.Transform.Position = place;
            label.AddComponent(new Label3D { Text = words, Size = LabelSize, Colour = World.Current.Ui.Theme.Colour("wheel-side") });
        }
    }

    public void ClearWagonWheel()
    {
        // Calling it with nothing shown is allowed, and then leaves the camera as it is.
        if (drawing == null)
            return;
        drawing.Destroy();
        (drawing, mIsDataSetSuccess, UserCamera.Object.IsActive) = (null, false, false);
    }

    protected override void Created()
    {
        match.pGameManagerRef.mCoreEngineRef.ballPhysicsScriptRef.Object.AddComponent<WagonDataHolder>();
        StartTask(FollowCardOnceLoaded());
    }

    protected override void Enabled() => GamePlayBase.RegisterReviveTriggeredCallBack(FollowCard);

    protected override void Disabled() => GamePlayBase.UnRegisterReviveTriggeredCallBack(FollowCard);

    // A match that was killed goes on from the start of its over, though every shot had been stored.
    private IEnumerator<Wait> FollowCardOnceLoaded()
    {
        // The card may still lack its resumed balls while the match loads; trimming by it then
        // would drop shots that belong to the innings.
        yield return Wait.For(() => !match.mGameLoading);
        FollowCard();
    }

    private void FollowCard()
    {
        // With 12 balls on the card, shots numbered 13 and up go. The store is written only if
        // there were any.
        if (GetWagonWheelDataHolder().DropAfter(match.mScoreCard.mSavedBallList.Count))
            SaveWagonWheelDataHolder();
    }

    private void DrawWheel()
    {
        mWagonDataList.ForEach(shot => WagonArc.Draw(shot, drawing!));
        // This releases the screen's panel, which waits for it before it reads the counts.
        mIsDataSetSuccess = true;
        MoveCamera(Front, Top, GoesOverheadIn).After(StaysInFront);
    }

    /// <summary>
    /// The tween belongs to the drawing, so it ends when that is destroyed. It moves only place and
    /// turn: the three poses share a field of view of 60, and one with another value would need
    /// that blended as well.
    /// </summary>
    private Tween MoveCamera(CameraPose from, CameraPose to, float seconds) => Tween.Start(drawing, seconds, t =>
    {
        var pose = CameraPose.Lerp(from, to, t);
        (UserCamera.Transform.Position, UserCamera.Transform.Rotation) = (pose.Position, pose.Turn);
    }, Clocks.Screen).Ease(Ease.InOutSine);
}
