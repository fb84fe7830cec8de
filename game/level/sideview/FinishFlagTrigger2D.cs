namespace Game;

/// <summary>A volume on the finish pole. The height of the hit sets the number of stars, unless the volume has a fixed number.</summary>
public sealed class FinishFlagTrigger2D : Component
{
    public SceneEvent OnFlagHitEvent = new();

    /// <summary>Adds one star, once per run.</summary>
    public bool increaseStarsCount;

    /// <summary>If above 0, a hit gives this many stars, no matter how high up the pole it is.</summary>
    public int forceReachStars;

    private bool wasHitted;

    public static event Action? OnFlagHittedEvent;

    public static event Action<int>? OnFlagForceStarsEvent;

    protected override void OnCreated() => FinishFlag2D.ReachedStars = 0;

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (other.Object.Layer == SideViewLayers.Car)
            FlagHitted();
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (contact.Other.Layer == SideViewLayers.Car)
            FlagHitted();
    }

    public void FlagHitted()
    {
        if (increaseStarsCount)
        {
            if (wasHitted)
                return;
            wasHitted = true;
            FinishFlag2D.ReachedStars++;
        }
        else if (forceReachStars > 0)
        {
            OnFlagForceStarsEvent?.Invoke(forceReachStars);
        }
        else
        {
            OnFlagHittedEvent?.Invoke();
        }
        OnFlagHitEvent.Raise();
    }
}
