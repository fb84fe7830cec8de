namespace GameContent;

/// <summary>On a vehicle that one has to look into from above.</summary>
internal sealed class DeepVehicle : Component
{
    /// <summary>Metres by which the eye stands higher beside it.</summary>
    public float rise;

    /// <summary>Metres above its origin, of what falls into it.</summary>
    public float inside;

    /// <summary>The same of who sits in it: he is seen as a part of it.</summary>
    public float head;
}
