namespace Palvane.CrossPromo;

/// <summary>One served promotion. After a show it is either hidden or has failed.</summary>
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
