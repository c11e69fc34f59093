namespace Game.Data;

/// <summary>Who has confirmed a change.</summary>
public enum CallBacktype
{
    LOCAL,
    SERVER,
}
