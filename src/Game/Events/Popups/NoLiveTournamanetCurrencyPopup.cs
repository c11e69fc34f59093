using Game.App.Screens;

namespace Game.Events;

/// <summary>The same for the entry of a live tournament, so that its template may look different.</summary>
public sealed class NoLiveTournamanetCurrencyPopup : NotCurrencyPopup;
