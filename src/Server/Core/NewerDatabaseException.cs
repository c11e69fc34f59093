namespace Server.Core;

/// <summary>The file has tables that only a newer server knows how to fill.</summary>
internal sealed class NewerDatabaseException() : IOException("A newer version of the game has written it. Update this one.");
