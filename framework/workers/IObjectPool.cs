namespace Palvane;

public interface IObjectPool<T>
{
    int Count { get; }

    int Active { get; }

    int Inactive { get; }

    /// <summary>0: no limit.</summary>
    uint MaximumInactiveElements { get; set; }

    T Get();

    void Release(T element);

    void Clear();

    void Populate(int size);
}
