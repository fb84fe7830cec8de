namespace GameContent;

/// <summary>Ballast or sand, on which a crashed vehicle (see <see cref="WreckRest"/>) soon comes to rest.</summary>
internal sealed class SoftGround : Component
{
    /// <summary>Share of the speed that is lost per second.</summary>
    public float drag = 0.9f;

    /// <summary>Height above which the ground has no effect, in metres. Higher vehicles are standing on something else.</summary>
    public float top = 2.2f;

    public float DragAt(float height) => height > top ? 0 : drag;
}
