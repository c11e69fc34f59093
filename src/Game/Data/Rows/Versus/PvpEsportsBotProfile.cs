/*
 * Holds the name and picture address of a computer opponent.
 */
namespace Game.Data;

public sealed class PvpEsportsBotProfile
{
    public string _BotName = "";
    public string _BotImageUrl = "";
}
