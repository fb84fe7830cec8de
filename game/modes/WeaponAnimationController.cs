namespace Game;

/// <summary>A weapon that the player can choose before the run.</summary>
public class WeaponAnimationController : Component
{
    /// <summary>The chosen weapon may shoot.</summary>
    public static bool playShoot;

    public bool selected;

    /// <summary>The run starts that many seconds later.</summary>
    public float startGameplayAdditionalDelay;

    /// <summary>Seconds between the tap and the character's launch.</summary>
    public float hitDelay;
}
