namespace GameContent;

/// <summary>How who flies is drawn. What he hits finds him where he is.</summary>
internal abstract class SeenFlier : Component
{
    /// <summary>Where his hips are seen, if not where they are.</summary>
    public Vector3? Place { get; set; }
}
