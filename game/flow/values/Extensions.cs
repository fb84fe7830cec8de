using System.Globalization;

namespace Game;

public static class Extensions
{
    private const int ScreenCorners = 4;

    /// <summary>Formats a number for a button: 1,234, 12.35K, 1.23M.</summary>
    public static string KiloFormat(this int n) => n switch
    {
        >= 100000000 => (n / 1000000m).ToString("0.#M", CultureInfo.CurrentCulture),
        >= 1000000 => (n / 1000000m).ToString("0.##M", CultureInfo.CurrentCulture),
        >= 100000 => (n / 1000m).ToString("0.#K", CultureInfo.CurrentCulture),
        >= 10000 => (n / 1000m).ToString("0.##K", CultureInfo.CurrentCulture),
        _ => n.ToString("#,0", CultureInfo.CurrentCulture),
    };

    public static string ToFileName(this DateTime time) => time.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture);

    public static float Random(this Vector2 v) => Chance.Range(v.X, v.Y);

    public static Vector2 Random(this Vector2 min, Vector2 max) => new(Chance.Range(min.X, max.X), Chance.Range(min.Y, max.Y));

    public static Vector2 Random(this Vector2 v, float max) => v.Random(new Vector2(max));

    public static Vector3 Random(this Vector3 min, Vector3 max) => min.RandomVector3(max);

    public static Vector3 Random(this Vector3 v, float max) => v.RandomVector3(new Vector3(max));

    /// <summary>Replaces negative components with 0.</summary>
    public static Vector3 RoundZeroValues(this Vector3 v) => new(RoundZero(v.X), RoundZero(v.Y), RoundZero(v.Z));

    private static float RoundZero(float value) => value > float.Epsilon ? value : 0;

    public static void CopyLocalValues(this Transform t, Transform copyFrom)
    {
        t.LocalPosition = copyFrom.LocalPosition;
        t.LocalRotation = copyFrom.LocalRotation;
        t.LocalScale = copyFrom.LocalScale;
    }

    /// <summary>Finds a descendant by its name, depth first. The transform itself is not checked.</summary>
    public static Transform? FindChildRecursively(this Transform transform, string name)
    {
        for (var i = 0; i < transform.ChildCount; i++)
        {
            var child = transform.Child(i);
            if (child.Name == name)
                return child;
            if (child.FindChildRecursively(name) is { } found)
                return found;
        }
        return null;
    }

    public static void AddForce(this Body rigid, Vector3 force, bool relative, ForceMode mode = ForceMode.Force) =>
        rigid.AddForce(force, mode, relative);

    public static void AddTorque(this Body rigid, Vector3 torque, bool relative, ForceMode mode = ForceMode.Force) =>
        rigid.AddTorque(torque, mode, relative);

    public static bool HasAnimation(this ClipPlayer animation, string name) => animation[name] is not null;

    /// <summary>
    /// Number of the element's corners that are on the screen. Without a camera, the positions of the corners are already screen
    /// coordinates.
    /// </summary>
    public static int IsVisibleCorners(this RectTransform rect, Camera? camera = null)
    {
        Span<Vector3> corners = stackalloc Vector3[ScreenCorners];
        rect.GetCorners(corners);
        var visible = 0;
        foreach (var corner in corners)
        {
            var point = camera.OrNone()?.WorldToScreen(corner) ?? corner;
            if (point.X >= 0 && point.X < Screen.Width && point.Y >= 0 && point.Y < Screen.Height)
                visible++;
        }
        return visible;
    }

    public static bool IsFullyVisible(this RectTransform rect, Camera? camera = null) =>
        rect.Object.Active && rect.IsVisibleCorners(camera) == ScreenCorners;
}
