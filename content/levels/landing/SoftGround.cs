namespace GameContent;

/// <summary>Ballast or sand: a <see cref="WreckRest"/> rolls on only a little there.</summary>
internal sealed class SoftGround : Component
{
    /// <summary>The share of the speed that is lost in a second.</summary>
    public float drag = 0.9f;

    /// <summary>Metres. Higher vehicles roll on something else.</summary>
    public float top = 2.2f;

    public float DragAt(float height) => height > top ? 0 : drag;
}
