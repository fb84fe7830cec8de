namespace Game;

/// <summary>
/// Deactivates every object that enters this volume. If <see cref="selfDisabe"/> is true, deactivates the volume instead.
/// </summary>
public sealed class TriggerDisableObject : Component
{
    public bool selfDisabe;

    protected override void TriggerBegan(Collider other) => (selfDisabe ? Object : other.Object).SetActive(false);

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (selfDisabe)
        {
            if (other.Get<SceneCar2D>() is not null || other.Above<CarSlingshotController>() is not null)
                Object.SetActive(false);
            return;
        }
        other.Get<SceneCar2D>()?.DestroyCar();
        if (other.Above<CarSlingshotController>() is { } thrown)
        {
            thrown.Object.SetActive(false);
            thrown.TryGameOver();
            return;
        }
        other.Object.SetActive(false);
    }
}
