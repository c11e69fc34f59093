namespace Game.Data;

/// <summary>Holds every content table of the game. Lives for the whole run; everyone reads the held records themselves, no copies.</summary>
public sealed partial class StaticGameData : Singleton<StaticGameData>;
