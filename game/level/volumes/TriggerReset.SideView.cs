/*
 * Passes 2D trigger and contact events to one handler, which restarts the level if hardReset is
 * set and otherwise calls the entrant's own TryGameOver. A CarController sets the static _resetBy,
 * so later entries into any of these volumes return early. A thrown car leaves it unset, so the
 * next one can still be ended.
 */
namespace Game;

// How this volume behaves in the side view: splashes can be heard but not seen, and each thrown car is removed separately.
public sealed partial class TriggerReset
{
    private const double SplashInterval = 3;

    private double _nextSplash;

    protected override void TriggerBegan2D(Collider2D other) => Entered(other);

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!useOnCollision)
            return;
        Entered(contact.OtherCollider);
        // After this first contact, the object passes through the collider.
        PhysicsWorld2D.Ignore(contact.OwnCollider, contact.OtherCollider);
    }

    private void Entered(Collider2D other)
    {
        if (isReseted)
            return;
        if (other.Above<CarController>() is { } car)
        {
            _resetBy = this;
            if (playWaterSound)
                SfxManager.Instance?.PlaySound(ClipType.waterSplash);
            End(car.TryGameOver);
        }
        else if (other.Above<CarSlingshotController>() is { } thrown)
        {
            // Limits only the sound: a car that enters within 3 seconds of the last splash still
            // reaches End.
            if (playWaterSound && Time.Now > _nextSplash)
            {
                _nextSplash = Time.Now + SplashInterval;
                SfxManager.Instance?.PlaySound(ClipType.waterSplash);
            }
            End(thrown.TryGameOver);
        }
    }

    private void End(Action softly)
    {
        if (hardReset)
            GameManager.Instance?.ResetGameplay();
        else
            softly();
    }
}
