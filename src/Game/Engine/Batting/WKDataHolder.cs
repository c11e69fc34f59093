using System.Numerics;

namespace Game.Engine;

/// <summary>How the keeper can take a ball.</summary>
public sealed class WKDataHolder
{
    public List<WKAnimData> _List_WK_Anim_Data = [];
    public WKAnimData mCurrentWKAnimData = new();

    /// <summary>The rows that suit the ball that comes.</summary>
    public readonly List<int> mPossibleWKCatchIndexList = [];

    /// <summary>A length that no row is meant for gets those that come nearest.</summary>
    public void SetPossibleWKCatchList(float percentage)
    {
        mPossibleWKCatchIndexList.Clear();
        var least = float.MaxValue;
        foreach (var take in _List_WK_Anim_Data)
            least = MathF.Min(least, take.Misfit(percentage));
        for (var row = 0; row < _List_WK_Anim_Data.Count; row++)
            if (_List_WK_Anim_Data[row].Misfit(percentage) == least)
                mPossibleWKCatchIndexList.Add(row);
    }

    public void SetFinalWKAnimData(int row) => mCurrentWKAnimData = _List_WK_Anim_Data[row];

    public Vector3 GetPerfectBallAttachPos(int row) => _List_WK_Anim_Data[row].Gloves;

    public Vector3 GetPerfectBallAttachPos() => mCurrentWKAnimData.Gloves;

    public float GetPerfectBallCatchTime() => mCurrentWKAnimData.PerfectBallCatchTime;

    public string GetPerfectWKAnimName() => mCurrentWKAnimData.AnimationName;

    public sealed class WKAnimData
    {
        public string AnimationName = "";

        /// <summary>Seconds from the start of the clip to the catch.</summary>
        public float PerfectBallCatchTime;

        /// <summary>Where the ball meets the gloves, seen from the keeper.</summary>
        public float PerfectBallAttachPosX;
        public float PerfectBallAttachPosY;
        public float PerfectBallAttachPosZ;

        /// <summary>The lengths it is used for: 0 the shortest ball, 100 the fullest.</summary>
        public float MinSortPercentage;
        public float MaxFullPercentage;

        internal Vector3 Gloves => new(PerfectBallAttachPosX, PerfectBallAttachPosY, PerfectBallAttachPosZ);

        internal float Misfit(float length) => MathF.Max(0, MathF.Max(MinSortPercentage - length, length - MaxFullPercentage));
    }
}
