// The engine runs one program per process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
