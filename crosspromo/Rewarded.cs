namespace Palvane.CrossPromo;

/// <summary>A promotion that pays when it was watched to its end.</summary>
public abstract class Rewarded : IAd
{
    public abstract event Action? Shown;

    public abstract event Action? Hidden;

    public abstract event Action? ShowFailed;

    public abstract event Action? Clicked;

    /// <summary>The player has earned the reward. Known once the promotion is hidden.</summary>
    public bool GrantReward { get; protected set; }

    public abstract void Show();

    public abstract void Click();

    public abstract void Hide();

    public abstract void Destroy();

    public abstract void Impress();
}
