/*
 * Wraps a linked list as a first-in, first-out queue that also allows removal in the middle. The
 * list is its only state, and Worker edits it directly through List.
 */
namespace Palvane.Worker;

/// <summary>A queue from which elements can be removed at any position.</summary>
public class ManagedQueue<T> : IEnumerable<T>
{
    /// <summary>The elements, starting with the front.</summary>
    public LinkedList<T> List { get; } = [];

    public int Count => List.Count;

    public void Enqueue(T element) => List.AddLast(element);

    public T Dequeue()
    {
        // Peek throws on an empty queue before anything is removed.
        var element = Peek();
        List.RemoveFirst();
        return element;
    }

    public T Peek() => List.First is { } first ? first.Value : throw new InvalidOperationException("The queue is empty.");

    /// <summary>
    /// Removes only the first equal element and returns false if there is none.
    /// </summary>
    public bool Remove(T element) => List.Remove(element);

    public bool Contains(T element) => List.Contains(element);

    public void Clear() => List.Clear();

    public void RemoveAllMatching(Predicate<T> predicate)
    {
        for (var node = List.First; node is not null;)
        {
            // Must be read before the removal, because a removed node loses its link and the loop
            // would end early.
            var next = node.Next;
            if (predicate(node.Value))
                List.Remove(node);
            node = next;
        }
    }

    public IEnumerator<T> GetEnumerator() => List.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
