namespace GameContent;

/// <summary>Ballast or sand, on which a crashed vehicle (see <see cref="WreckRest"/>) soon comes to rest.</summary>
internal sealed class SoftGround : Component
{
    /// <summary>Share of its speed that a vehicle loses per second on this ground.</summary>
    public float drag = 0.9f;

    /// <summary>Vehicles above this height aren't slowed down, in metres, because they are standing on something else.</summary>
    public float top = 2.2f;

    public float DragAt(float height) => height > top ? 0 : drag;
}
