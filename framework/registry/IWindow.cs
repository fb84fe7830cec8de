namespace Palvane;

public interface IWindow
{
    bool IsVisible { get; }

    /// <summary>On its way to being visible.</summary>
    bool IsShowing { get; }

    bool IsHidden { get; }

    /// <summary>On its way to being hidden.</summary>
    bool IsHiding { get; }

    void Show(bool withTransition, Action? succeeded, Action? failed);

    void Hide(bool withTransition, Action? succeeded, Action? failed);
}
