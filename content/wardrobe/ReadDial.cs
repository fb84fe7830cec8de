namespace GameContent;

/// <summary>A dial that has been read goes small to the upper edge: who flies is steered to what it stood before.</summary>
internal sealed class ReadDial : Component
{
    private const float Small = 0.55f;

    /// <summary>Of the way, each second.</summary>
    private const float Rate = 5;

    /// <summary>Pixels.</summary>
    public float up;

    private float _part;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || _part == 1)
            return;
        _part = Math.Min(_part + Rate * Time.RealDelta, 1);
        var part = Maths.Soften(_part);
        Transform.LocalScale = new Vector3(Maths.Lerp(1, Small, part));
        Transform.LocalPosition = new Vector3(0, up * part, 0);
    }
}
