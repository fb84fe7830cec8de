namespace Game;

/// <summary>A volume on the finish pole. Its height rates the hit, unless the volume has stars of its own to give.</summary>
public sealed class FinishFlagTrigger2D : Component
{
    public SceneEvent OnFlagHitEvent = new();

    /// <summary>Adds one star, once per run.</summary>
    public bool increaseStarsCount;

    /// <summary>When above 0, gives this many stars at any height.</summary>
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
