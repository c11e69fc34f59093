namespace Server.Rooms;

/// <summary>Takes down how a match ended for one of its players.</summary>
/// <param name="match">As his game calls it.</param>
internal delegate void ResultKeeper(string player, string match, int result);
