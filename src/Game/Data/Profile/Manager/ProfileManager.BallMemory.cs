namespace Game.Data;

/// <summary>What the computer remembers of the player's bowling. It is kept for each series, so that a resumed match goes on with it.</summary>
public sealed partial class ProfileManager
{
    private static string SeriesKey => StaticGameData.Instance.CurrentSeriesId;

    /// <summary>The player dropped a catch off the last ball.</summary>
    public bool GetPrevBallCatchDropStatus() => PlayerPrefsPlus.GetBool("KEY_PREV_BALL_CATCH_DROP_STATUS" + SeriesKey);

    public void SetPrevBallCatchDropStatus(bool dropped) => PlayerPrefsPlus.SetBool("KEY_PREV_BALL_CATCH_DROP_STATUS" + SeriesKey, dropped);

    /// <summary>What the bowler bowled last; -1 for nothing yet.</summary>
    public int GetPrevBallDeliveryIdOfBawler(int bowlerId) => PlayerPrefsPlus.GetInt($"KEY_PREV_BALL_DELIVERY_ID{SeriesKey}{bowlerId}", -1);

    public void SetPrevBallDeliveryIdOfBawler(int bowlerId, int deliveryId) =>
        PlayerPrefsPlus.SetInt($"KEY_PREV_BALL_DELIVERY_ID{SeriesKey}{bowlerId}", deliveryId);

    /// <summary>How many times in a row he has bowled it.</summary>
    public int GetNCountOfBowler(int bowlerId) => PlayerPrefsPlus.GetInt($"KEY_N_COUNT{SeriesKey}{bowlerId}", 1);

    public void SetNCountOfBowler(int bowlerId, int count) => PlayerPrefsPlus.SetInt($"KEY_N_COUNT{SeriesKey}{bowlerId}", count);
}
