/*
 * Duplicates field values so that references inside a copied tree lead to the copies. CopyFields
 * follows a cached plan of a type's fields and passes each value that isn't plain to TryCopy,
 * which uses CopyFields, CopyArray or LeadReferences for nested data. Engine objects are found
 * through their Twin, which must be set beforehand, other objects through _records. A list, array
 * or record that is reached twice through the same map is therefore duplicated once.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Maps original objects to their copies while a tree is copied.</summary>
internal sealed class CopyMap
{
    private static readonly ConcurrentDictionary<Type, FieldPlan[]> Plans = new();
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> References = new();

    /// <summary>The copies of objects that are not <see cref="EngineObject"/>s, by their originals.</summary>
    private Dictionary<object, object>? _records;

    /// <summary>Returns the copy of an object. If the object is not part of the copied tree, returns the object itself.</summary>
    public T? Of<T>(T? original) where T : EngineObject => original?.Twin is { } twin ? (T)twin : original;

    private bool Met(object value, out object? copy)
    {
        copy = null;
        return _records is not null && _records.TryGetValue(value, out copy);
    }

    /// <summary>
    /// Compares by reference, because two equal records must still become two separate copies.
    /// </summary>
    private void Remember(object value, object copy) =>
        (_records ??= new Dictionary<object, object>(ReferenceEqualityComparer.Instance))[value] = copy;

    public void CopyFields(object original, object copy)
    {
        foreach (var plan in PlanOf(original.GetType()))
        {
            var value = plan.Field.GetValue(original);
            if (!plan.Plain)
            {
                if (!TryCopy(value, out value))
                    continue;
            }
            plan.Field.SetValue(copy, value);
        }
    }

    /// <summary>
    /// Copies the value of a field. Returns false if the copy should keep the value from its constructor: for delegates, routines and
    /// dictionaries.
    /// </summary>
    public bool TryCopy(object? value, out object? copy)
    {
        copy = value;
        switch (value)
        {
            case null or string:
                return true;
            case EngineObject engineObject:
                copy = Of(engineObject);
                return true;
            case ICopied own:
                if (!Met(value, out copy))
                    Remember(value, copy = own.CopyFor(this));
                return true;
            case Delegate or IDictionary or IEnumerator or Routine:
                return false;
        }
        if (Met(value, out var known))
        {
            copy = known;
            return true;
        }
        var type = value.GetType();
        if (type.IsValueType)
        {
            // The struct is cloned into a new box first, so that changing its fields doesn't touch
            // the original box.
            if (!IsPlain(type))
                LeadReferences(copy = MemberwiseCopy.Invoke(value, null)!);
            return true;
        }
        if (value is Array array)
        {
            copy = CopyArray(array);
            return true;
        }
        if (value is IList list && type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var made = (IList)Activator.CreateInstance(type)!;
            copy = made;
            // Remembered before it is filled, so that a list that contains itself leads to the
            // known copy instead of endless recursion. The same holds for arrays and records.
            Remember(value, made);
            // Items that can't be copied are left out, so the copy can be shorter: a string, a
            // delegate and a string become two items.
            foreach (var item in list)
                if (TryCopy(item, out var itemCopy))
                    made.Add(itemCopy);
            return true;
        }
        // Other system types, such as sets and queues, are not copied. The copied object keeps the set or queue that its constructor has
        // created.
        if (type.Assembly == typeof(object).Assembly || type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true)
            return false;
        if (
            type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)
            is not { } constructor
        )
            return false;
        // The constructor runs so that fields outside the plan get their initial values.
        var record = constructor.Invoke(null);
        copy = record;
        Remember(value, record);
        CopyFields(value, record);
        return true;
    }

    private static readonly MethodInfo MemberwiseCopy =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>Finds references to original objects inside a struct, also in private fields, and makes them refer to the copies.</summary>
    private void LeadReferences(object boxed)
    {
        // A field that can't be copied is set to null, because the cloned struct still holds the
        // original's delegate or dictionary, not a value from a constructor.
        foreach (var field in References.GetOrAdd(boxed.GetType(), static type => Array.FindAll(
            type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic),
            static field => !IsPlain(field.FieldType))))
            field.SetValue(boxed, TryCopy(field.GetValue(boxed), out var value) ? value : null);
    }

    private Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        Remember(array, copy);
        // Plain elements are complete after Clone. In arrays of several dimensions, the elements
        // stay those of the original.
        if (IsPlain(array.GetType().GetElementType()!) || array.Rank != 1)
            return copy;
        // Unlike in a list, an element that can't be copied becomes null, so length and indexes
        // stay the same.
        for (var i = 0; i < copy.Length; i++)
            copy.SetValue(TryCopy(array.GetValue(i), out var item) ? item : null, i);
        return copy;
    }

    /// <summary>
    /// Whether a value can be assigned as it is, because it holds no references except to strings,
    /// which are immutable. A struct of two floats is plain, a struct with a Transform field isn't.
    /// </summary>
    private static bool IsPlain(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal))
            return true;
        if (!type.IsValueType)
            return false;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (field.FieldType != type && !IsPlain(field.FieldType))
                return false;
        return true;
    }

    private static FieldPlan[] PlanOf(Type type) =>
        Plans.TryGetValue(type, out var plan) ? plan : Plans.GetOrAdd(type, static t => MakePlan(t));

    private static FieldPlan[] MakePlan(Type type)
    {
        var result = new List<FieldPlan>();
        // Goes up type by type, because GetFields doesn't return the private fields of base types.
        for (var at = type; at is not null && at != typeof(object) && at.Assembly != typeof(object).Assembly; at = at.BaseType)
        {
            foreach (
                var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            )
            {
                // Public fields are copied unless marked as run state, others only if marked as
                // copied. The backing field of an automatic property is private, so it needs the
                // mark, too.
                var copied = field.IsPublic
                    ? !field.IsDefined(typeof(RunStateAttribute), false)
                    : field.IsDefined(typeof(CopiedAttribute), false);
                if (copied && !field.IsInitOnly)
                    result.Add(new FieldPlan(field, IsPlain(field.FieldType)));
            }
        }
        return [.. result];
    }

    private readonly record struct FieldPlan(FieldInfo Field, bool Plain);
}
