namespace Palvane;

/// <summary>Covers the screen while the application is busy.</summary>
public interface IActivityWindow : IWindow;
