using System.Numerics;

namespace Game.Engine;

/// <summary>The shots a batsman has. A shot is known everywhere by its row in this table.</summary>
public sealed partial class BattingAIDataHolder
{
    /// <summary>The row that is played when there is no shot.</summary>
    public const int NoShot = 35;

    public List<BattingAIShotData> _List_Batting_AI_Shot_Data = [];
    public int mCurrentShotIndex = NoShot;

    /// <summary>Mirrors the contact points.</summary>
    public bool mIsLeftyBatsman;

    /// <summary>The quarter of the field that the last swipe went to, 1 and 2 towards the bowler, and its angle on the ground plan.</summary>
    public int swipReagion = 1;
    public float swipAngle;

    public BattingAIShotData mCurrentShotData => _List_Batting_AI_Shot_Data[mCurrentShotIndex];

    /// <summary>Plays that row next; one that doesn't exist is no shot.</summary>
    public void SetFinalBattingShotData(int row)
    {
        mCurrentShotIndex = row;
        if (row >= 0 && row < _List_Batting_AI_Shot_Data.Count)
            return;
        Log.Warning($"There is no shot {row}: the batsman lets the ball go.");
        mCurrentShotIndex = NoShot;
    }

    public string GetPerfectShotName() => mCurrentShotData.ShotName;

    /// <summary>Seconds from the start of the stroke to bat on ball, less the tick in which it starts.</summary>
    public float GetPerfectShotTime() => mCurrentShotData.PerfectShotTime - World.TickSeconds;

    public Vector3 GetPerfectShotPos() => GetPerfectShotPos(mCurrentShotIndex);

    public Vector3 GetPerfectShotPos(int row)
    {
        var contact = _List_Batting_AI_Shot_Data[row].PerfectShotPos;
        return mIsLeftyBatsman ? contact with { X = -contact.X } : contact;
    }

    /// <param name="direction">On the screen, y up, 1 long.</param>
    public void UpdateSwipReagionAndAngle(Vector2 direction) => (swipReagion, swipAngle) = direction switch
    {
        { X: >= 0, Y: <= 0 } => (1, 180 + 90 * direction.Y),
        { X: <= 0, Y: <= 0 } => (2, -90 * direction.Y),
        { X: <= 0 } => (3, -90 * (direction.X + 1)),
        _ => (4, 90 * (1 - direction.X) - 180),
    };

    /// <summary>A direction between two angles, whichever is the larger one.</summary>
    public static Vector3 GetDirectionWithoutGapForTesting(float min, float max) =>
        HitDirection.Of(RandomSource.Play.Range(Math.Min(min, max), Math.Max(min, max) + 1));

    /// <summary>One shot: a clip, and where and when the bat of a right-hander at his guard meets the ball in it.</summary>
    public sealed class BattingAIShotData
    {
        public string ShotName = "";

        /// <summary>The key of what it is called on the screen.</summary>
        public string Term = "";
        public float PerfectShotTime;
        public Vector3 PerfectShotPos;

        /// <summary>The contact as a part of the whole clip.</summary>
        public float PerfectNormlizedTime;
        public float ClipSeconds = 1;

        /// <summary>The bat swings flat, not upright: its edges are its top and bottom.</summary>
        public bool IsFlat;

        /// <summary>The lengths it is played at: 0 the shortest ball, 100 the fullest.</summary>
        public float MinSortPercentage;
        public float MaxFullPercentage;
    }
}
