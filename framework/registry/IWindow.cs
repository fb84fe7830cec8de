namespace Palvane;

public interface IWindow
{
    bool IsVisible { get; }

    void Show(bool withTransition, Action? succeeded, Action? failed);

    void Hide(bool withTransition, Action? succeeded, Action? failed);
}
