/*
 * Reads the player's energy on every tick, and redraws cells, timer and the sign for full only
 * when the energy or the seconds left differ from what was drawn last.
 */
using Framework.Ui;

namespace Game.Home;

/// <summary>The player's energy as a row of cells, with the time until the next one fills.</summary>
public sealed class EnergyView : Component
{
    /// <summary>What is lit in each cell.</summary>
    public Widget[] _EnergyBarList = [];
    public Label _TextEnergyTimer = null!;
    public SceneObject _TextEnergyFull = null!;

    private (int Energy, long Seconds) shown = (-1, 0);

    protected override void Enabled() => Tick();

    protected override void Tick()
    {
        if (ProfileManager.Instance is not { IsAlive: true, mUserProfile._Energy: var energy } player)
            return;
        var isUnlimited = player.HasUnlimitedEnergy;
        // Unlimited energy is drawn as the maximum, which also makes it count as full below and
        // hides the timer.
        var now = (Energy: isUnlimited ? player.GetMaxEnergy() : energy.Currentvalue, Seconds: energy.GetRemainingTimeInSeconds());
        if (now == shown)
            return;
        shown = now;
        // Cells count from 0, so an energy of 3 lights cells 0, 1 and 2.
        for (var cell = 0; cell < _EnergyBarList.Length; cell++)
            _EnergyBarList[cell].IsVisible = cell < now.Energy;
        var isFull = now.Energy >= player.GetMaxEnergy();
        _TextEnergyFull.IsActive = isFull;
        _TextEnergyTimer.Object.IsActive = !isFull;
        _TextEnergyTimer.Text = energy.GetFormattedRemaningTime();
    }
}
