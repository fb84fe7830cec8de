namespace Stage;

/// <summary>Shows a sprite, or a plain rectangle if no sprite was set.</summary>
public sealed class Image : Graphic
{
    [Copied] private float _fillAmount = 1;
    [Copied] private BoxStyle _style;

    public Sprite? Sprite;
    public ImageMode Mode;

    /// <summary>Corner radius of a plain rectangle, limited to half of its shorter side.</summary>
    public float CornerRadius;

    /// <summary>Width of the blurred edge of a plain rectangle, in screen units. Used for shadows and glows.</summary>
    public float Softness;

    /// <summary>
    /// The look of the rectangle that is shown without a sprite. Setting it also changes the image's colour and <see cref="CornerRadius"/>.
    /// </summary>
    public BoxStyle Style
    {
        get => _style;
        set
        {
            _style = value;
            Color = value.Fill;
            CornerRadius = value.Radius;
        }
    }

    public FillStyle FillStyle;

    /// <summary>The side from which a partly filled image is filled.</summary>
    public Side FillFrom;

    public bool FillClockwise = true;

    /// <summary>The part that a filled image shows, 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = Maths.Clamp01(value);
    }

    public override float PreferredWidth => Sprite.OrNone()?.Size.X ?? -1;

    public override float PreferredHeight => Sprite.OrNone()?.Size.Y ?? -1;

    /// <summary>Sets the size to one unit per pixel of the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null && Transform is RectTransform rect)
            rect.SetSize(Sprite.Size.X, Sprite.Size.Y);
    }

    internal override void Draw(Painter painter, Rect rect)
    {
        if (Sprite is null)
            BoxPainter.Draw(painter, rect, _style, Color, CornerRadius, Softness, this);
        else if (Sprite != null && Sprite.Texture != null)
            DrawSprite(painter, rect, Sprite);
    }

    private void DrawSprite(Painter painter, Rect rect, Sprite sprite)
    {
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        var part = new Rect(sprite.Frame.X, sprite.Frame.Y, sprite.Frame.Z - sprite.Frame.X, sprite.Frame.W - sprite.Frame.Y);
        var brush = new Brush { Kind = QuadKind.Picture, Picture = sprite.Texture, Color = painter.Pack(Color) };
        if (Mode == ImageMode.Sliced && sprite.Border != Vector4.Zero)
        {
            DrawSliced(painter, brush, rect, part, sprite.Border, pixel);
            return;
        }
        brush.Stretch(rect, part);
        if (Mode == ImageMode.Filled)
            DrawFilled(painter, brush, rect, rect);
        else
            painter.Quad(brush, rect);
    }

    private static void DrawSliced(Painter painter, Brush brush, Rect rect, Rect part, Vector4 border, Vector2 pixel)
    {
        // If the borders of the sprite do not fit into the rectangle, all borders shrink by the same factor.
        var fit = Math.Min(1, Math.Min(
            rect.Width / Math.Max(0.001f, border.X + border.Z),
            rect.Height / Math.Max(0.001f, border.Y + border.W)));
        Span<float> x = [rect.X, rect.X + border.X * fit, rect.Right - border.Z * fit, rect.Right];
        Span<float> y = [rect.Y, rect.Y + border.Y * fit, rect.Top - border.W * fit, rect.Top];
        Span<float> u = [part.X, part.X + border.X * pixel.X, part.Right - border.Z * pixel.X, part.Right];
        Span<float> v = [part.Y, part.Y + border.Y * pixel.Y, part.Top - border.W * pixel.Y, part.Top];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var piece = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (piece.Width <= 0 || piece.Height <= 0)
                    continue;
                brush.Stretch(piece, new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]));
                painter.Quad(brush, piece);
            }
        }
    }

    /// <param name="area">The area to draw, including the smoothed edge of the image.</param>
    /// <param name="rect">The rectangle to which the fill amount refers.</param>
    internal void DrawFilled(Painter painter, in Brush brush, Rect area, Rect rect)
    {
        if (_fillAmount <= 0)
            return;
        if (_fillAmount >= 1)
        {
            painter.Quad(brush, area);
            return;
        }
        if (FillStyle == FillStyle.Round)
        {
            DrawRound(painter, brush, area);
            return;
        }
        var left = area.X;
        var bottom = area.Y;
        var right = area.Right;
        var top = area.Top;
        if (FillStyle == FillStyle.Horizontal)
        {
            if (FillFrom == Side.Right)
                left = rect.Right - rect.Width * _fillAmount;
            else
                right = rect.X + rect.Width * _fillAmount;
        }
        else if (FillFrom == Side.Top)
        {
            bottom = rect.Top - rect.Height * _fillAmount;
        }
        else
        {
            top = rect.Y + rect.Height * _fillAmount;
        }
        painter.Quad(brush, new Rect(left, bottom, right - left, top - bottom));
    }

    // Fills a sector of the rectangle, as if the hand of a clock moved over it.
    private void DrawRound(Painter painter, in Brush brush, Rect area)
    {
        var start = FillFrom switch
        {
            Side.Top => 90f,
            Side.Left => 180f,
            Side.Bottom => 270f,
            _ => 0f,
        };
        var turn = (FillClockwise ? -360 : 360) * _fillAmount;
        var middle = area.Center;
        var from = Edge(area, start);
        for (var done = 0f; done != turn;)
        {
            // Draw the filled part as triangles of at most 45 degrees, so that no triangle reaches around a corner. Angles are measured as
            // if the image were a square, so its corners are always at 45, 135, 225 and 315 degrees.
            var step = Math.Min(45, Math.Abs(turn - done));
            done = step < 45 ? turn : done + Math.Sign(turn) * 45;
            var to = Edge(area, start + done);
            painter.Quad(brush, middle, from, to, to);
            from = to;
        }
    }

    // Returns the point on the edge of the rectangle that lies in the given direction from its centre.
    private static Vector2 Edge(Rect area, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
        var reach = 1 / Math.Max(Math.Abs(sin), Math.Abs(cos));
        return area.Center + new Vector2(cos, sin) * reach * area.Size / 2;
    }
}
