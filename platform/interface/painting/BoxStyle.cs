namespace Stage;

/// <summary>The look of a rectangle in the user interface, such as a panel or a button: its colours, border and shadow.</summary>
public record struct BoxStyle
{
    /// <summary>A radius that makes the ends fully round.</summary>
    public const float Round = 10000;

    public BoxStyle()
    {
    }

    public Color Fill { get; set; } = Color.White;

    public float Radius { get; set; }

    /// <summary>Colour of the border, which lies inside the rectangle, around the filling.</summary>
    public Color Border { get; set; }

    public float BorderWidth { get; set; }

    /// <summary>A light strip along the upper edge of the filling.</summary>
    public Color Shine { get; set; }

    /// <summary>A darker edge below the filling, as if the box had some height.</summary>
    public Color Lip { get; set; }

    public float LipHeight { get; set; }

    public Color Shadow { get; set; }

    /// <summary>Distance of the shadow below the box.</summary>
    public float ShadowDrop { get; set; }

    public float ShadowSoftness { get; set; }
}
