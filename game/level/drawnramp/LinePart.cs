using System.Globalization;

namespace Game;

/// <summary>
/// One straight part of the line that the player draws for the ramp. Its pivot is at its start, and its rectangle is as high as the part is
/// long.
/// </summary>
public sealed class LinePart : Component
{
    private const string ValueStringFormat = "{0};{1};{2};{3}";

    public RectTransform? rectTrans;

    /// <summary>Object that shows this part of the line.</summary>
    public Transform? trans;

    public RectTransform? endPos;

    /// <summary>True once the part is placed. Until then it follows the finger.</summary>
    public bool completed;

    private bool _isSetUp;

    /// <summary>Position of the part's start.</summary>
    public Vector2 currentPos { get; private set; }

    /// <summary>Size of the part. X is its thickness, and Y is its length.</summary>
    public Vector2 currentSize { get; private set; }

    /// <summary>Rotation of the part from 0 to 360 degrees. 0 is straight up.</summary>
    public float currentRot { get; private set; }

    private RectTransform Area => rectTrans.OrNone() ?? Rect;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (!_isSetUp)
            ReadValues();
    }

    private void ReadValues()
    {
        _isSetUp = true;
        currentPos = Area.AnchoredPosition;
        currentSize = Area.Size;
        currentRot = Maths.Repeat(Area.LocalEuler.Z, 360);
        trans.OrNone()?.LocalScale = Vector3.One;
    }

    public void SetPos(float x, float y, float length, float rotation)
    {
        SetUp();
        currentPos = Area.AnchoredPosition = new Vector2(x, y);
        Area.SetSize(Axis.Vertical, length);
        currentSize = currentSize with { Y = length };
        SetRot(rotation);
    }

    public void SetRot(float rotation)
    {
        currentRot = Maths.Repeat(rotation, 360);
        Area.LocalEuler = new Vector3(0, 0, currentRot);
    }

    /// <summary>Hides this part of the line, so that it can be used again for another part.</summary>
    internal void PutAway(Vector2 place)
    {
        completed = false;
        Object.SetActive(false);
        currentPos = Area.AnchoredPosition = place;
    }

    public Vector3 GetEndPos() => new(endPos!.AnchoredPosition, endPos.LocalPosition.Z);

    public Vector3 GetEndWorldPos() => endPos!.Position;

    public string GetStringValue()
    {
        SetUp();
        return string.Format(
            CultureInfo.CurrentCulture, ValueStringFormat, currentPos.X, currentPos.Y, currentSize.Y, currentRot);
    }

    /// <summary>Restores the part from text. Returns false, and hides the part, if the text has no position.</summary>
    public bool SetStringValue(string text)
    {
        Object.SetActive(true);
        ReadValues();
        var pieces = text.Split(';');
        if (
            pieces.Length >= 4
            && TryRead(pieces[0], out var x)
            && TryRead(pieces[1], out var y)
            && TryRead(pieces[2], out var length)
            && TryRead(pieces[3], out var rotation)
        )
        {
            SetPos(x, y, length, rotation);
            return true;
        }
        Object.SetActive(false);
        return false;
    }

    /// <summary>Reads a stored number with a decimal comma or point: the player may have changed the language since.</summary>
    public static bool TryRead(string text, out float value) =>
        (float.TryParse(text, NumberStyles.Float, CultureInfo.CurrentCulture, out value)
            || float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value))
        && float.IsFinite(value);
}
