namespace Palvane.CrossPromo;

/// <summary>One served promotion. After it is shown, it is either hidden or fails.</summary>
public interface IAd
{
    event Action? Shown;

    event Action? Hidden;

    event Action? ShowFailed;

    event Action? Clicked;

    void Show();

    void Click();

    void Hide();

    void Destroy();

    void Impress();
}
