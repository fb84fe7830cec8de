using Utils.Localizations;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Shows the distance of a run for the player and for an opponent: counters, bars and markers along a track.</summary>
public sealed class DistanceManager : Component
{
    private const int NotSet = -1;

    private static readonly EditionSet OnlyGrows = Balls;
    private static readonly EditionSet NeverNegative = new(Thrown, Divers, Sarvedel);

    private static DistanceManager? _instance;

    /// <summary>Left and right end of the track along which the markers move. Only their horizontal positions count.</summary>
    public Transform? startTrans;
    public Transform? endTrans;
    public UiText? counterTxt;
    public Image? barImage;
    public Transform[] middleObjects = [];
    public UiText? opponentCounterTxt;
    public Image? opponentBarImage;
    public Transform[] opponentMiddleObjects = [];

    /// <summary>The first marker on the track, which is copied to make the others.</summary>
    public Transform? marker;

    private readonly List<Transform> _markerList = [];
    private int _currentDistance = NotSet;
    private int _opponentCurrentDistance = NotSet;
    private bool _isWasDestroyed;

    public static DistanceManager? Instance => SceneSingleton.Find(ref _instance);

    private bool HasTrack => startTrans != null && endTrans != null;

    protected override void OnCreated() => _instance = this;

    protected override void OnFirstFrame()
    {
        Transform.LocalPosition = Vector3.Zero;
        SetDistance(0, 1);
        SetOpponentDistance(0, 1);
    }

    protected override void OnDestroyed()
    {
        _isWasDestroyed = true;
        if (ReferenceEquals(_instance, this))
            _instance = null;
    }

    /// <summary>
    /// Shows a distance as a number. If <paramref name="maxDistance"/> is above 0, the progress bar shows the distance too.
    /// </summary>
    public void SetDistance(int distance, int maxDistance)
    {
        if (_isWasDestroyed || distance == _currentDistance)
            return;
        _currentDistance = OnlyGrows.HasCurrent ? Math.Max(distance, _currentDistance) : distance;
        if (NeverNegative.HasCurrent)
            _currentDistance = Math.Max(_currentDistance, 0);
        SetTextParameter.SetValueTxt(counterTxt, _currentDistance);
        ShowShare(barImage, middleObjects, distance, maxDistance);
    }

    public void SetOpponentDistance(int distance, int maxDistance)
    {
        if (_isWasDestroyed || distance == _opponentCurrentDistance)
            return;
        _opponentCurrentDistance = distance;
        SetTextParameter.SetValueTxt(opponentCounterTxt, distance);
        ShowShare(opponentBarImage, opponentMiddleObjects, distance, maxDistance);
    }

    private void ShowShare(Image? bar, Transform[] objects, int distance, int maxDistance)
    {
        if (maxDistance <= 0)
            return;
        var share = (float)distance / maxDistance;
        bar.OrNone()?.FillAmount = share;
        if (!HasTrack)
            return;
        foreach (var item in objects)
            if (item != null)
                item.LocalPosition = item.LocalPosition with { X = OnTrack(share) };
    }

    private float OnTrack(float share) => Maths.Lerp(startTrans!.LocalPosition.X, endTrans!.LocalPosition.X, share);

    /// <summary>Places a marker on the track for each value.</summary>
    public void SetMarkers(List<float> markers, float maxDistance)
    {
        if (marker == null || !HasTrack)
            return;
        for (var i = 0; i < markers.Count; i++)
        {
            if (i == _markerList.Count)
                _markerList.Add(i == 0 ? marker : Copy(marker, marker.Parent));
            var mark = _markerList[i];
            mark.LocalPosition = marker.LocalPosition with { X = OnTrack(maxDistance == 0 ? 0 : markers[i] / maxDistance) };
            mark.Object.SetActive(true);
        }
        for (var i = markers.Count; i < _markerList.Count; i++)
            _markerList[i].Object.SetActive(false);
    }
}
