using System.Runtime.InteropServices;

namespace SceneEngine;

/// <summary>
/// Keeps track of contacts and tells the listeners. Only the result of each step is reported: when
/// two colliders part and meet again between two steps, nobody is told.
/// </summary>
internal sealed class ContactReports(Settings settings, EngineLog log)
{
    private readonly Dictionary<ulong, Contact> byPair = new(256);
    private readonly List<Contact> all = new(256), begun = new(64), waiting = new(64);
    private readonly Stack<Contact> spare = [];
    private int step;

    public void StartStep() => step++;

    /// <summary>Notes that the two touch in this step.</summary>
    public void Touch(AnyCollider a, AnyCollider b)
    {
        if (a.Id > b.Id)
            (a, b) = (b, a);
        ref var contact = ref CollectionsMarshal.GetValueRefOrAddDefault(byPair, Contact.KeyOf(a, b), out var isKnown);
        if (!isKnown)
        {
            contact = spare.Count > 0 ? spare.Pop() : new Contact();
            contact.Between(a, b);
            contact.Index = all.Count;
            all.Add(contact);
        }

        contact!.Step = step;
        if (contact.IsTouching)
            return;

        contact.IsTouching = true;
        begun.Add(contact);
    }

    /// <summary>Notes that the two are slightly apart: a contact that they already have goes on, but none begins.</summary>
    public void StayNear(AnyCollider a, AnyCollider b)
    {
        if (a.Id > b.Id)
            (a, b) = (b, a);
        if (byPair.TryGetValue(Contact.KeyOf(a, b), out var contact) && contact.IsTouching)
            contact.Step = step;
    }

    /// <summary>Tells the listeners first which contacts ended, then which began.</summary>
    public void Deliver()
    {
        foreach (var contact in all)
            if (contact.Step != step)
                End(contact);
        foreach (var contact in begun)
            Wait(contact);
        begun.Clear();

        // By index: a report may end other contacts.
        for (var i = 0; i < waiting.Count; i++)
        {
            var contact = waiting[i];
            contact.IsWaiting = false;
            Tell(contact, contact.First, contact.Second, ref contact.FirstKnows);
            Tell(contact, contact.Second, contact.First, ref contact.SecondKnows);
            if (contact is { IsTouching: false, FirstKnows: false, SecondKnows: false, IsWaiting: false })
                Forget(contact);
        }

        waiting.Clear();
    }

    private void End(Contact contact)
    {
        if (!contact.IsTouching)
            return;

        contact.IsTouching = false;
        Wait(contact);
    }

    private void Wait(Contact contact)
    {
        if (contact.IsWaiting)
            return;

        contact.IsWaiting = true;
        waiting.Add(contact);
    }

    private void Tell(Contact contact, AnyCollider own, AnyCollider other, ref bool knows)
    {
        if (contact.IsTouching && !contact.CanLast(settings))
            End(contact); // a listener called before has ended it, such as by switching one of the two off
        if (knows == contact.IsTouching)
            return;

        knows = contact.IsTouching;
        if (!contact.Concerns(own))
            return;

        var host = own.Host;
        // By index: a listener may add scripts.
        for (var i = 0; i < host.Scripts.Count && host.Exists && !host.IsLeaving; i++)
        {
            try
            {
                own.Tell(host.Scripts[i], other, knows);
            }
            catch (Exception e)
            {
                log.Error($"contact of {host.Scripts[i]} with {other}", e);
            }
        }
    }

    private void Forget(Contact contact)
    {
        byPair.Remove(contact.Key);
        var last = all[^1];
        all[contact.Index] = last;
        last.Index = contact.Index;
        all.RemoveAt(all.Count - 1);
        contact.Forget();
        spare.Push(contact);
    }
}
