namespace Palvane.CrossPromo;

/// <summary>A promotion for another game. After it is shown, it reports either that it was hidden or that it has failed.</summary>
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
