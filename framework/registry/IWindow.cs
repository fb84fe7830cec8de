namespace Palvane;

public interface IWindow
{
    bool IsVisible { get; }

    /// <summary>Whether the window is appearing.</summary>
    bool IsShowing { get; }

    bool IsHidden { get; }

    /// <summary>Whether the window is disappearing.</summary>
    bool IsHiding { get; }

    void Show(bool withTransition, Action? succeeded, Action? failed);

    void Hide(bool withTransition, Action? succeeded, Action? failed);
}
