namespace Game;

/// <summary>A weapon that the player can choose before the run.</summary>
public class WeaponAnimationController : Component
{
    public bool selected;

    /// <summary>Seconds between the tap and the character's launch.</summary>
    public float hitDelay;
}
