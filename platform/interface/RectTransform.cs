namespace Stage;

/// <summary>The transform of every element below a canvas.</summary>
public class RectTransform : Transform;
