/*
 * Counts through equal steps towards one end time. UpdateTimer is given the current time, works
 * out the present step from the seconds left, and raises the signal when that step has grown. The
 * signal isn't serialized, so listeners have to register again on a timer that was loaded.
 */
namespace Game.App.Developer.Trials;

internal sealed partial class GameTimer
{
    /// <summary>Tells each step ("level") as it is completed.</summary>
    [StoredRecord]
    public sealed class Timer()
    {
        public string _UniqueId = "";

        /// <summary>Of one step.</summary>
        public double _Seconds;
        public DateTime _EndTime;

        /// <summary>How many steps. Below 0 it tells only their end, and begins again for ever.</summary>
        public int _Level = 1;
        public bool _IsPersist;

        private int mCurrLevel = 1;

        [NonSerialized]
        private readonly Signal<int> mOnTimerFinished = new();

        public Timer(string id, double seconds, int level, bool persist, DateTime start)
            : this()
        {
            (_UniqueId, _Seconds, _Level, _IsPersist) = (id, seconds, level == 0 ? 1 : level, persist);
            // Length reads the seconds and the level, so they are set first: 3 steps of 10 seconds
            // end 30 seconds after the start.
            _EndTime = start + Length;
        }

        private TimeSpan Length => TimeSpan.FromSeconds(_Seconds * Math.Abs(_Level));

        /// <summary>
        /// The current level starts at 1 and ends one above the count, so three steps are finished
        /// at 4. With a negative count it stays at 1.
        /// </summary>
        public bool IsTimerFinished() => Math.Abs(_Level) < mCurrLevel;

        public TimeSpan RemainingAt(DateTime now) => IsTimerFinished() ? TimeSpan.Zero : _EndTime - now;

        public void RegisterCallBack(Action<int> aCallBack)
        {
            // Removing first keeps a listener that registers twice from being told twice.
            mOnTimerFinished.Remove(aCallBack);
            mOnTimerFinished.Add(aCallBack);
            if (IsTimerFinished())
                mOnTimerFinished.Raise(_Level);
        }

        public void UnRegisterCallBack(Action<int> aCallBack) => mOnTimerFinished.Remove(aCallBack);

        public void UpdateTimer(DateTime now)
        {
            var left = (_EndTime - now).TotalSeconds;
            if (_Level < 0 && left <= 0)
            {
                _EndTime = now + Length;
                mOnTimerFinished.Raise(_Level);
            }
            // With 3 steps of 10 seconds, 30 left gives 1, 19 left gives 2 and 0 left gives 4. A
            // jump from 1 to 4 raises just 3, the last step completed.
            var level = _Level + 1 - (int)Math.Ceiling(Math.Max(0, left) / _Seconds);
            if (level <= mCurrLevel)
                return;
            mCurrLevel = level;
            mOnTimerFinished.Raise(level - 1);
        }
    }
}
