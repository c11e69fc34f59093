/*
 * Holds one GlobalData, created with its owner; the property only reads it.
 */
namespace Game.Data;

public sealed partial class StaticGameData
{
    public GlobalData mGlobalDataInstance = new();

    public GlobalData pGlobalDataInstance => mGlobalDataInstance;
}
