namespace Game.App.Scenes;

/// <summary>Begins the game somewhere: for the player, for looking at a screen, for tests and measurements.</summary>
public interface IWayIn
{
    /// <summary>It makes up a player of its own, so the real one's data has to be kept from it.</summary>
    bool StagesPlayer => true;

    /// <summary>Sets up what is needed there and loads the scene. What lasts for the whole run exists already.</summary>
    void Enter();
}
