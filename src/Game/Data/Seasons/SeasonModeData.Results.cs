using Game.Match;

namespace Game.Data;

/// <summary>A match that has been decided is booked in two steps: first its challenges, then its result.</summary>
public sealed partial class SeasonModeData
{
    private SeasonBooking Booking => field ??= new(this);

    /// <param name="challenges">Those of the fixture, without the progress of the unfinished ones.</param>
    /// <param name="side">What the player did in the last innings.</param>
    public void UpdateChallengeProgression(bool hasWon, ScoreCard card, List<SocialChallange_ChallangesFetch>? challenges, GamePlayMode side, int fixtureIndex) =>
        Booking.BookChallenges(hasWon, card, challenges ?? [], side, fixtureIndex);

    public void UpdateAfterMatchResult(bool hasWon, ScoreCard card) => Booking.BookResult(hasWon, card);

    /// <summary>The fixture that was to be played is behind the player; after the last one he has won the season. Saves and sends his record.</summary>
    public void AdvanceToNextFixture()
    {
        var record = GetSeasonModeGwData();
        SaveLocalMatchWinCount(++record._LastUnlockMacthIndex);
        if (record._LastUnlockMacthIndex >= FixtureDetails.Count && !(IsTimeBase && record._TourReplay))
            record._TotalTourWinCount++;
        SaveSeasonModeGwData(record, updateOnServer: true);
    }
}
