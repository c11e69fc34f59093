using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Data;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Tests.Modes;

namespace Game.Tests.Screens;

/// <summary>The screens of a real match, used with keys and mouse where the model player would only press Enter.</summary>
public sealed class MatchScreenTests : IDisposable
{
    private ModelMatch match = null!;

    public void Dispose() => match?.Dispose();
}
