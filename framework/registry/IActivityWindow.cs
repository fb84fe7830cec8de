namespace Palvane;

/// <summary>A window that covers the screen while the application is busy.</summary>
public interface IActivityWindow : IWindow;
