namespace Game.App.Screens;

/// <summary>While it is there the back key does nothing: what is being shown ends by itself.</summary>
public sealed class HoldsBackKey : Component;
